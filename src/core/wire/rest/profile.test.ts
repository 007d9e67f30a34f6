import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  loadMyPoint: [
    [200, '{"myPoint":1500}', 1500],
    [200, '{"myPoint":"1500"}', 1500],
    [200, '{"myPoint":0}', 0],
    [200, '{"myPoint":-1}', 'incomplete'],
    [200, '{}', 'incomplete'],
    [500, '{"myPoint":1500}', 'unknown'],
  ],
  changeNickName: [
    [204, '', 'done'],
    [200, '{}', 'refused'],
    [400, '{}', 'refused'],
  ],
  changeProfileImage: BY_STATUS,
});

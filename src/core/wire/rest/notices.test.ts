import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  loadOperatorNotice: [
    [200, '[{"title":"점검"}]', [{ title: '점검' }]],
    [200, '[]', []],
    [200, '{}', 'unknown'],
    [500, '[]', 'unknown'],
  ],
  savePushNotiToken: BY_STATUS,
});

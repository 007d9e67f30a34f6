import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  loadViewBenefitList: [
    [200, '{"pageList":[{"campid":1}]}', [{ campid: 1 }]],
    [200, '[]', []],
    [200, '{}', 'unknown'],
    [200, '{"pageList":[{"campid":1},null]}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
  requestParticipationBenefit: [
    [200, '{"data":{"result":"200"}}', { isJoined: true, landing: '', reason: '' }],
    [200, '{"data":{"errmsg":"중복 참여"}}', { isJoined: false, landing: '', reason: '중복 참여' }],
    [200, '{}', 'unknown'],
    [400, '{}', 'refused'],
  ],
  confirmParticipationBenefit: [...BY_STATUS, [409, '{}', 'conflict']],
  confirmInstallationBenefit: [
    [200, '{"result":200}', { isPaid: true }],
    [200, '{"result":"409"}', { isPaid: false }],
    [200, '{}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
});

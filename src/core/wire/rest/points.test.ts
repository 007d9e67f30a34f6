import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  confirmPassword: [...BY_STATUS, [400, '', 'wrong']],
  isExistAccountPwd: [
    [200, '{"isExistPwd":true}', true],
    [200, '{"isExistPwd":1}', true],
    [200, '{}', false],
    [500, '{}', 'unknown'],
  ],
  loadWithdrawLog: [
    [200, '{"withdrawLog":[{"point":200},null]}', [{ point: 200 }]],
    [200, '{}', []],
    [200, 'null', []],
    [200, '[{"point":200}]', [{ point: 200 }]],
    [200, '{"withdrawLog":["damaged"]}', 'unknown'],
    [404, 'Cannot POST /loadWithdrawLog', 'none'],
    [404, PAGE, 'none'],
    [403, '{}', 'refused'],
    [500, '{}', 'unknown'],
    [200, '{"ok":false}', 'refused'],
  ],
  loadRecentWithdrawLog: [
    [200, '{"withdrawLog":[]}', []],
    [200, '{}', 'unknown'],
    [404, '{}', 'refused'],
  ],
  registAccount: BY_STATUS,
  snsLoginPasswordRegist: [...BY_STATUS, [409, '{}', 'different']],
  withdrawPoint: [
    [200, '{}', 'done'],
    [200, '{"ok":false}', 'refused'],
    [204, '', 'unknown'],
    [403, '{}', 'balance'],
    [403, PAGE, 'unknown'],
    [404, '{}', 'refused'],
    [500, '{"message":"오늘은 이체가 없습니다."}', 'told'],
    [500, '{"message":"Internal Server Error"}', 'unknown'],
    [502, PAGE, 'unknown'],
    [401, '{}', 'unknown'],
    [408, '{}', 'unknown'],
  ],
});

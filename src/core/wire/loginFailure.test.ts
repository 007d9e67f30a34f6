import { mapLoginFailureMessage } from './loginFailure';

const ENTER_PHONE = '휴대폰 번호를 입력해 주세요.';
const UNKNOWN_PHONE = '존재하지 않는 휴대폰 번호입니다.';
const FAILED = '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.';

test.each<[unknown, number | undefined, string]>([
  ['', 400, ENTER_PHONE],
  ['', 503, FAILED],
  [undefined, undefined, FAILED],
  ['존재하지 않는 이메일입니다.', 404, UNKNOWN_PHONE],
  ['Email not found', 404, UNKNOWN_PHONE],
  ['Email not found', 400, ENTER_PHONE],
  ['전화번호 형식이 올바르지 않습니다.', 422, ENTER_PHONE],
  ['해당 휴대폰으로 가입한 회원이 없습니다.', 400, UNKNOWN_PHONE],
  ['비밀번호가 틀리셨어요', 401, '비밀번호가 일치하지 않습니다.'],
  ['휴대폰의 비밀번호가 맞지 않습니다.', 401, '비밀번호가 일치하지 않습니다.'],
  ['verify_login_info_failed', undefined, FAILED],
])('"%s" with status %s reads as %s', (message, status, text) => {
  expect(mapLoginFailureMessage(message, status)).toBe(text);
});

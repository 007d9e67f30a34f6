const ENTER_PHONE = '휴대폰 번호를 입력해 주세요.';
export const UNKNOWN_PHONE = '존재하지 않는 휴대폰 번호입니다.';
const FAILED = '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.';
const NOT_ENROLLED =
  '경리 실증 실행에는 해당 휴대폰 계정이 아직 없습니다. “휴대폰 번호로 가입”을 완료한 뒤 다시 로그인해 주세요.';

/** Servers word their refusals as they like, some still speak of mail addresses; the member reads one of these texts. */
export function mapLoginFailureMessage(message: unknown, status?: number): string {
  const text = typeof message === 'string' ? message.trim().toLowerCase() : '';
  const says = (...words: string[]) => words.some((word) => text.includes(word));
  const isBadRequest = status === 400;

  if (text === 'test_login_invalid' || text === 'test_session_invalid') return NOT_ENROLLED;
  if (says('이메일', 'email')) {
    if (isBadRequest || says('입력', '형식')) return ENTER_PHONE;
    return says('존재', '없', 'not found') ? UNKNOWN_PHONE : ENTER_PHONE;
  }
  if (says('휴대폰', '전화번호', 'phone')) {
    if (says('존재', '없', 'not found')) return UNKNOWN_PHONE;
    if (says('입력', '형식')) return ENTER_PHONE;
  }
  if (says('비밀번호') && says('일치', '맞지', '틀리')) return '비밀번호가 일치하지 않습니다.';
  return isBadRequest ? ENTER_PHONE : FAILED;
}

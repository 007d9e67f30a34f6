import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { gotNoAnswer } from '@/core/http/request';
import { messageOf } from '@/core/values/messageOf';

export const LOGIN_CODE_MESSAGES: Record<string, string> = {
  LOGIN_INVALID: '휴대폰 번호 또는 비밀번호가 일치하지 않습니다.',
  LOGIN_RATE_LIMITED: '로그인 시도 횟수를 초과했습니다. 마지막 시도 후 5분 뒤 다시 로그인해 주세요.',
  SESSION_INVALID: '로그인 요청이 세션 검사에서 거부되었습니다. 서버 연결 설정을 확인해야 합니다.',
};

export const waitMessage = (seconds: number) =>
  `잠시 기다려 주세요. 약 ${seconds}초 후 다시 로그인할 수 있습니다. 기다리는 동안 반복해서 누르지 않아도 됩니다.`;

const ENTER_PHONE = '휴대폰 번호를 입력해 주세요.';
const UNKNOWN_PHONE = '존재하지 않는 휴대폰 번호입니다.';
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

const FAILURES: Record<string, string> = {
  SESSION_SAVE_FAILED: '이 기기에 로그인 정보를 저장하지 못했습니다. 저장 공간을 확인한 뒤 다시 시도해 주세요.',
  SESSION_RESPONSE_INVALID: '로그인 결과를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.',
  SESSION_LOGIN_ID_MISSING: '가입한 휴대폰 번호를 확인할 수 없습니다. 번호를 입력한 뒤 다시 시도해 주세요.',
};

/** The program's own words are for the log; the member reads what happened and what helps. */
export const explainFailure = (reason: string): string =>
  FAILURES[reason] ?? '로그인을 마치지 못했습니다. 잠시 후 다시 시도해 주세요.';

/** What a login says that got no answer, or whose session could not be kept. */
export function describeLoginError(error: unknown, canReachInternet: boolean): { message: string; alert: string } {
  return gotNoAnswer(error)
    ? {
        message: '로그인 서버에 연결할 수 없습니다. 잠시 후 다시 시도해 주세요.',
        alert: canReachInternet ? '서버 점검 중입니다. 잠시 후 다시 시도해주세요.' : `${CHECK_CONNECTION}.`,
      }
    : {
        message: '로그인 중 오류가 발생했습니다. 다시 시도해 주세요.',
        alert: `오류: ${explainFailure(messageOf(error))}`,
      };
}

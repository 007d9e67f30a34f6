import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { messageOf } from '@/core/values/messageOf';

export const LOGIN_CODE_MESSAGES: Partial<Record<string, string>> = {
  LOGIN_INVALID: '휴대폰 번호 또는 비밀번호가 일치하지 않습니다.',
  LOGIN_RATE_LIMITED: '로그인 시도 횟수를 초과했습니다. 마지막 시도 후 5분 뒤 다시 로그인해 주세요.',
  SESSION_INVALID: '로그인 요청이 세션 검사에서 거부되었습니다. 서버 연결 설정을 확인해야 합니다.',
  TEST_LOGIN_INVALID: '휴대전화 인증을 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.',
};

export const waitMessage = (seconds: number) =>
  `잠시 기다려 주세요. 약 ${seconds}초 후 다시 로그인할 수 있습니다. 기다리는 동안 반복해서 누르지 않아도 됩니다.`;

const FAILURES: Record<string, string> = {
  SESSION_SAVE_FAILED: '이 기기에 로그인 정보를 저장하지 못했습니다. 저장 공간을 확인한 뒤 다시 시도해 주세요.',
};

/** The program's own words are for the log; the member reads what happened and what helps. */
export const explainFailure = (reason: string): string =>
  FAILURES[reason] ?? '로그인을 마치지 못했습니다. 잠시 후 다시 시도해 주세요.';

/** What a login says that got no answer. */
export const describeLostLogin = (canReachInternet: boolean) => ({
  message: '로그인 서버에 연결할 수 없습니다. 잠시 후 다시 시도해 주세요.',
  alert: canReachInternet ? '서버 점검 중입니다. 잠시 후 다시 시도해주세요.' : `${CHECK_CONNECTION}.`,
});

/** What one says whose session could not be kept. */
export const describeUnkeptLogin = (error: unknown) => ({
  message: '로그인 중 오류가 발생했습니다. 다시 시도해 주세요.',
  alert: `오류: ${explainFailure(messageOf(error))}`,
});

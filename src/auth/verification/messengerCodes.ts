import type { ApiResult } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { readFlag, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

const ownRequests = new Set<string>();
const verified = new Set<string>();

/** Whether this phone asked for the code: one that comes unasked may serve somebody who typed the member's number. */
export const isOwnRequest = (requestId: number | string): boolean => ownRequests.has(String(requestId));

/** Has a code sent to the app that is logged in with this number. */
export async function requestMessengerOtp(phone: string) {
  const answer = await APIfetchNotAuthorization('auth/messenger-otp/request', { phone: normalizePhone(phone) });
  const requestId = readText(answer.data, 'requestId');
  if (requestId) ownRequests.add(requestId);
  return answer;
}

export async function verifyMessengerOtp(requestId: number | string, code: string) {
  const body = { requestId: Number(requestId), code: code.trim() };
  const answer = await APIfetchNotAuthorization('auth/messenger-otp/verify', body);
  if (isVerified(answer)) verified.add(String(requestId));
  return answer;
}

const isVerified = ({ status, data }: ApiResult) => status === httpStatusCode.SUCCESS && readFlag(data, 'success');

/**
 * Whether the code settled the request. The push that brought the code may have done so before the member had typed
 * it: the server then has nothing left to verify.
 */
export const isSettled = (requestId: string, answer: ApiResult): boolean =>
  isVerified(answer) || (verified.has(requestId) && readText(answer.data, 'error') === 'INVALID_STATE');

const REFUSALS: Record<string, { status: number; text: string }> = {
  RATE_LIMIT_60S: { status: 429, text: '재전송은 60초 후에 가능합니다.' },
  APP_NOT_INSTALLED_OR_DEVICE_NOT_REGISTERED: { status: 400, text: '앱이 설치·등록된 기기를 찾을 수 없습니다.' },
  OTP_EXPIRED: { status: 400, text: '인증번호가 만료되었습니다. 다시 요청해 주세요.' },
  OTP_INVALID: { status: 400, text: '인증번호가 올바르지 않습니다.' },
  RATE_LIMIT_5_FAILS: { status: 429, text: '입력 시도 횟수를 초과했습니다. 잠시 후 다시 요청해 주세요.' },
};

/** Title and text for the member. */
export function describeRefusal({ status, data }: ApiResult, title: string): [title: string, text?: string] {
  const known = REFUSALS[readText(data, 'error')];
  return known?.status === status ? [known.text] : [title, '잠시 후 다시 시도해 주세요.'];
}

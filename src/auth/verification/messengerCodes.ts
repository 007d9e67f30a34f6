import { callAsGuest } from '@/core/http/callServer';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { OtpRefusal } from '@/core/wire/rest/verification';
import type { ReplyOf } from '@/core/wire/rules';

type OtpReply = ReplyOf<'auth/messenger-otp/request'> | ReplyOf<'auth/messenger-otp/verify'>;

const ownRequests = new Set<string>();
const verified = new Set<string>();

/** Whether this phone asked for the code: one that comes unasked may serve somebody who typed the member's number. */
export const isOwnRequest = (requestId: number | string): boolean => ownRequests.has(String(requestId));

/** Has a code sent to the app that is logged in with this number. */
export async function requestMessengerOtp(phone: string) {
  const reply = await callAsGuest('auth/messenger-otp/request', { phone: normalizePhone(phone) });
  if (reply.is === 'done') ownRequests.add(reply.said);
  return reply;
}

export async function verifyMessengerOtp(requestId: number | string, code: string) {
  const body = { requestId: Number(requestId), code: code.trim() };
  const reply = await callAsGuest('auth/messenger-otp/verify', body);
  if (reply.is === 'done') verified.add(String(requestId));
  return reply;
}

/** The push that brought the code may have settled the request before the member had typed it. */
export const isSettled = (requestId: string, reply: OtpReply): boolean =>
  reply.is === 'done' || (verified.has(requestId) && hasNothingLeft(reply));

export const hasNothingLeft = (reply: OtpReply): boolean => reply.is === 'refused' && reply.why === 'INVALID_STATE';

const REFUSALS: Record<OtpRefusal, string> = {
  RATE_LIMIT_60S: '재전송은 60초 후에 가능합니다.',
  APP_NOT_INSTALLED_OR_DEVICE_NOT_REGISTERED: '앱이 설치·등록된 기기를 찾을 수 없습니다.',
  OTP_EXPIRED: '인증번호가 만료되었습니다. 다시 요청해 주세요.',
  OTP_INVALID: '인증번호가 올바르지 않습니다.',
  RATE_LIMIT_5_FAILS: '입력 시도 횟수를 초과했습니다. 잠시 후 다시 요청해 주세요.',
};

/** Title and text for the member. */
export function describeRefusal(reply: OtpReply, title: string): [title: string, text?: string] {
  const known = reply.is === 'refused' && REFUSALS[reply.why as OtpRefusal];
  return known ? [known] : [title, '잠시 후 다시 시도해 주세요.'];
}

import { APIfetchNotAuthorization } from '@/core/http/calls';
import { readText } from '@/core/values/read';

const ownRequests = new Set<string>();

/** Whether this phone asked for the code: one that comes unasked may serve somebody who typed the member's number. */
export const isOwnRequest = (requestId: number | string): boolean => ownRequests.has(String(requestId));

/** Has a code sent to the app that is logged in with this number. */
export async function requestMessengerOtp(phone: string) {
  const answer = await APIfetchNotAuthorization('auth/messenger-otp/request', { phone: phone.replace(/\D/g, '') });
  const requestId = readText(answer.data, 'requestId');
  if (requestId) ownRequests.add(requestId);
  return answer;
}

export const verifyMessengerOtp = (requestId: number | string, code: string) =>
  APIfetchNotAuthorization('auth/messenger-otp/verify', { requestId: Number(requestId), code: code.trim() });

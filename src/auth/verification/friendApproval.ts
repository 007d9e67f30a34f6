import type { ApiResult } from '@/core/http/answer';
import { askQuietly } from '@/core/http/askQuietly';
import { APIfetchNotAuthorization, type UnruledPath } from '@/core/http/calls';
import { apiAddress, CLIENT_HEADER, fetchWithTimeout } from '@/core/http/request';
import { toldReason } from '@/core/http/toldReason';
import type { MemberId } from '@/core/records/member';
import { readFlag, readText } from '@/core/values/read';

/** What somebody who signs up shows to the friend who shall vouch for them. */
export interface FriendRequest {
  targetUserId: number;
  requestUserId?: MemberId;
  requesterName: string;
  requesterPhone: string;
  deviceUuid: string;
}

/** A request that waits for the friend, and the key that its status is told for. */
export interface OpenRequest {
  requestId: string;
  pollKey: string;
}

/** A request as it reached the friend; the token proves to the server that it did. */
export interface ReceivedRequest {
  requestId: string;
  signedToken: string;
}

export type Decision = { status: 'approved'; otpCode: string } | { status: 'rejected' | 'expired' };

/** What the member is told when something didn't work; empty when it did. */
type Problem = string;

const NO_ANSWER = '네트워크 오류';

export async function requestMessengerVerification(request: FriendRequest): Promise<OpenRequest | Problem> {
  const answer = await APIfetchNotAuthorization('auth/messenger/requestVerification', request).catch(() => null);
  if (!answer) return NO_ANSWER;
  const { ok, status, data } = answer;
  const open = { requestId: readText(data, 'requestId'), pollKey: readText(data, 'pollKey') };
  return ok && open.requestId && open.pollKey ? open : toldReason(data) || `요청 실패 (${status})`;
}

/** Null while the friend hasn't decided. */
export async function getMessengerVerificationStatus({ requestId, pollKey }: OpenRequest): Promise<Decision | null> {
  const path = `auth/messenger/verificationStatus/${encodeURIComponent(requestId)}`;
  const address = `${apiAddress(path)}?pollKey=${encodeURIComponent(pollKey)}`;
  const { ok, data } = await fetchWithTimeout(address, { headers: { Accept: 'application/json', ...CLIENT_HEADER } });
  const status = ok ? readText(data, 'status') : '';
  const otpCode = readText(data, 'otpCode');
  if (status === 'approved' && otpCode) return { status, otpCode };
  return status === 'rejected' || status === 'expired' ? { status } : null;
}

const ASK_EVERY_MS = 3000;

/** Asks until the friend has decided, and tells it once. */
export function followVerification(request: OpenRequest, onDecided: (decision: Decision) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;

  async function askAgain(): Promise<void> {
    const decision = await getMessengerVerificationStatus(request).catch(() => null);
    if (isStopped) return;
    if (decision) onDecided(decision);
    else timer = setTimeout(askAgain, ASK_EVERY_MS);
  }

  if (request.requestId && request.pollKey) void askAgain();
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}

/** Lets the server know that the friend has seen the request. Nothing depends on it. */
export async function markMessengerVerificationOpened(request: ReceivedRequest): Promise<void> {
  await APIfetchNotAuthorization('auth/messenger/markOpened', request).catch(() => null);
}

async function decide(
  path: UnruledPath,
  request: ReceivedRequest,
  isDone: (answer: ApiResult) => boolean,
  refused: string,
): Promise<Problem> {
  const answer = await askQuietly(path, request).catch(() => null);
  if (!answer) return NO_ANSWER;
  return isDone(answer) ? '' : toldReason(answer.data) || refused;
}

export const approveMessengerVerification = (request: ReceivedRequest): Promise<Problem> =>
  decide(
    'auth/messenger/approveVerification',
    request,
    ({ ok, data }) => ok && (readFlag(data, 'ok') || readFlag(data, 'success')),
    '승인 처리에 실패했습니다.',
  );

export const rejectMessengerVerification = (request: ReceivedRequest): Promise<Problem> =>
  decide('auth/messenger/rejectVerification', request, ({ ok }) => ok, '거절 처리 중 오류');

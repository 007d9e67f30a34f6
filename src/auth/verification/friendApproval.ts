import { callAsGuest, callServer } from '@/core/http/callServer';
import { apiAddress, CLIENT_HEADER, fetchWithTimeout } from '@/core/http/request';
import type { Reply } from '@/core/wire/reply';
import type { CSRequestVerification, Decision, OpenRequest } from '@/core/wire/rest/verification';
import { RULES } from '@/core/wire/rules';

/** A request as it reached the friend; the token proves to the server that it did. */
export interface ReceivedRequest {
  requestId: string;
  signedToken: string;
}

/** What the member is told when something didn't work; empty when it did. */
type Problem = string;

const NO_ANSWER = '네트워크 오류';

export async function requestMessengerVerification(request: CSRequestVerification): Promise<OpenRequest | Problem> {
  const reply = await callAsGuest('auth/messenger/requestVerification', request);
  return reply.is === 'done' ? reply.said : reply.told || NO_ANSWER;
}

/** Null while the friend hasn't decided. */
export async function getMessengerVerificationStatus({ requestId, pollKey }: OpenRequest): Promise<Decision | null> {
  const path = `auth/messenger/verificationStatus/${encodeURIComponent(requestId)}`;
  const address = `${apiAddress(path)}?pollKey=${encodeURIComponent(pollKey)}`;
  const answer = await fetchWithTimeout(address, { headers: { Accept: 'application/json', ...CLIENT_HEADER } });
  const reply = RULES['auth/messenger/verificationStatus/:requestId'](answer);
  return reply.is === 'done' ? reply.said : null;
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
  await callAsGuest('auth/messenger/markOpened', request);
}

function problemOf(reply: Reply<unknown, string>, refused: string): Problem {
  if (reply.is === 'done') return '';
  return reply.is === 'unknown' && reply.lost ? NO_ANSWER : reply.told || refused;
}

export const approveMessengerVerification = async (request: ReceivedRequest): Promise<Problem> =>
  problemOf(await callServer('auth/messenger/approveVerification', request), '승인 처리에 실패했습니다.');

export const rejectMessengerVerification = async (request: ReceivedRequest): Promise<Problem> =>
  problemOf(await callServer('auth/messenger/rejectVerification', request), '거절 처리 중 오류');

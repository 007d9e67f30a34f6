import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch, type FetchOptions } from '@/core/http/calls';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { normalizeAdvertiserSession, saveAdvertiserSession } from './advertiserSession';

/** How the server says that the member has registered no business. */
export function isOwnedAdvertiserAbsent(reply: unknown): boolean {
  if (!isRow(reply) || reply.status !== httpStatusCode.NOTFOUND || !isRow(reply.data)) return false;
  return reply.data.ok === false && reply.data.message === '광고주 등록이 필요합니다.';
}

/** Whether the server calls the member an approved advertiser; null when it can't be told. */
async function askServer(myId: MemberId, options: FetchOptions): Promise<boolean | null> {
  const token = readAtom(tokenState);
  if (!token || !myId) return null;
  try {
    const answer = await APIfetch('isSignAdvertiser', { myId }, token, options);
    if (isOwnedAdvertiserAbsent(answer)) return false;
    if (answer.status !== httpStatusCode.SUCCESS) return null;
    const body = isRow(answer.data?.data) ? answer.data.data : answer.data;
    const session = normalizeAdvertiserSession(body);
    const isConfirmed = body?.isAdvertiser === true && body.advertiserApproved === true && session.isAdvertiser;
    if (isConfirmed) await saveAdvertiserSession({ ...session, userId: session.userId ?? myId }).catch(() => {});
    return isConfirmed;
  } catch (error) {
    console.log('[ADVERTISER_CHECK] failed', messageOf(error));
    return isOwnedAdvertiserAbsent(error) ? false : null;
  }
}

let latestCheck = 0;

/**
 * Settles whether the member may act as an advertiser: the server's word alone counts. Without it a member whose
 * standing isn't known yet goes on as a plain one, so that chat and the rest stay open. False when the server
 * gave no answer, nothing when a newer check or another member came in between.
 */
export async function checkAdvertiser(options: FetchOptions = {}): Promise<boolean | undefined> {
  latestCheck += 1;
  const mine = latestCheck;
  const memberId = readAtom(idState);
  const isAdvertiser = await askServer(memberId, options);
  if (mine !== latestCheck || String(readAtom(idState)) !== String(memberId)) return undefined;
  if (isAdvertiser !== null || readAtom(isAdvertiserState) === '') writeAtom(isAdvertiserState, isAdvertiser === true);
  return isAdvertiser !== null;
}

import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch, type FetchOptions } from '@/core/http/calls';
import { createLoader } from '@/core/loader';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, isRow, readRecord } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { type AdvertiserSession, normalizeAdvertiserSession, saveAdvertiserSession } from './advertiserSession';

/** How the server says that the member has registered no business. */
export function isOwnedAdvertiserAbsent(reply: unknown): boolean {
  if (!isRow(reply) || reply.status !== httpStatusCode.NOTFOUND || !isRow(reply.data)) return false;
  return reply.data.ok === false && reply.data.message === '광고주 등록이 필요합니다.';
}

/**
 * Whether an answer names an approved advertiser. Where it says so in flags, both have to be plainly true. Fails for
 * flags that are neither true nor false: they take the workspace from nobody, and give it to nobody.
 */
export function resolveAdvertiserAccess(body: unknown): boolean {
  const { isAdvertiser, advertiserApproved } = normalizeAdvertiserSession(body);
  const flags = isRow(body) ? [body.isAdvertiser, body.advertiserApproved] : [];
  if (flags.some((flag) => flag != null && typeof flag !== 'boolean')) throw new Error('unreadable answer');
  const isFlagged = flags.some((flag) => flag !== undefined);
  return isAdvertiser && (isFlagged ? flags.every((flag) => flag === true) : advertiserApproved);
}

interface Standing {
  /** Null for a member who has registered no business. */
  session: AdvertiserSession | null;
  /** Whether the server calls the member an approved advertiser. */
  isConfirmed: boolean;
}

/** What the server says of the member. Fails when it can't be told. */
async function askServer(options: FetchOptions): Promise<Standing> {
  const token = readAtom(tokenState);
  const myId = readAtom(idState);
  if (!token || !myId) throw new Error('not logged in');
  const answer = await APIfetch('isSignAdvertiser', { myId }, options).catch((error) => {
    if (isOwnedAdvertiserAbsent(error)) return null;
    throw error;
  });
  if (!answer || isOwnedAdvertiserAbsent(answer)) return { session: null, isConfirmed: false };
  if (answer.status !== httpStatusCode.SUCCESS) throw new Error(`status ${answer.status}`);
  const body = readRecord(answer.data, 'data') ?? answer.data;
  const said = firstPresent(body, 'isAdvertiser', 'advertiser', 'advertiserId', 'status');
  if (said === undefined) throw new Error('unreadable answer');
  const told = normalizeAdvertiserSession(body);
  const session = { ...told, userId: told.userId ?? myId };
  const isConfirmed = resolveAdvertiserAccess(body);
  if (isConfirmed) await saveAdvertiserSession(session).catch(() => {});
  return { session, isConfirmed };
}

const standing = createLoader(({ isConfirmed }: Standing) => writeAtom(isAdvertiserState, isConfirmed));

/**
 * Settles whether the member may act as an advertiser: the server's word alone counts. Without it a member whose
 * standing isn't known yet goes on as a plain one, so that chat and the rest stay open. False when the server gave no
 * answer. With `once`, what it has said in this session is enough.
 */
export async function checkAdvertiser(options: FetchOptions, { once = false } = {}): Promise<boolean> {
  try {
    await (once ? standing.ensure : standing.load)('', () => askServer(options));
    return true;
  } catch (error) {
    console.log('[ADVERTISER_CHECK] failed', messageOf(error));
    if (readAtom(isAdvertiserState) === '') writeAtom(isAdvertiserState, false);
    return false;
  }
}

/** Asks right after a registration: an answer that was under way before it doesn't know of it. */
export async function readRegisteredAdvertiser(options: FetchOptions): Promise<AdvertiserSession | null> {
  let session: AdvertiserSession | null = null;
  standing.forget();
  await standing.load('', async () => {
    const told = await askServer(options);
    session = told.session;
    return told;
  });
  return session;
}

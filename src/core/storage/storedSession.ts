import type { SessionEnd } from '@/core/constants/session';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import type { SessionTokens } from '@/core/records/session';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { callOtherTabs, dropNote, hearOtherTabs, leaveNote, lockAcrossTabs, readNote } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { KEYS, SECRETS } from './keys';
import { loadText, parseOrForget } from './keyValueStore';
import { loadSecret, saveSecret } from './secrets';

/** One entry holds all of it: nothing can read or leave a half, or one member's tokens under another's name. */
export interface StoredSession extends SessionTokens {
  /** Empty after an older version, until the server has said whose tokens they are. */
  memberId: MemberId;
}

/** A damaged entry counts as none: otherwise nobody could ever log in again. */
function parse(text: string): StoredSession | null {
  const stored = parseOrForget(text);
  const [accessToken, refreshToken] = [readText(stored, 'accessToken'), readText(stored, 'refreshToken')];
  return accessToken ? { accessToken, refreshToken, memberId: readText(stored, 'memberId') } : null;
}

/** Null when there is none. Undefined when the store can't tell, which says nothing about the session. */
export type KnownSession = StoredSession | null | undefined;

async function read(): Promise<KnownSession> {
  try {
    const text = await loadSecret(SECRETS.session);
    if (text) return parse(text);
    const [accessToken, refreshToken] = await Promise.all(SECRETS.outdatedTokens.map(loadSecret));
    if (!accessToken || !refreshToken) return null;
    return { accessToken, refreshToken, memberId: (await loadText(KEYS.userId)) ?? '' };
  } catch (error) {
    console.warn('[STORED_SESSION] unreadable', messageOf(error));
    return undefined;
  }
}

const write = (text: string | null) =>
  Promise.all([saveSecret(SECRETS.session, text), ...SECRETS.outdatedTokens.map((name) => saveSecret(name, ''))]);

const NEWS = 'session';

const isSessionKept = () => secureStore.outlastsPage(SECRETS.session);

const UNKEPT = '이 브라우저에 로그인 정보를 저장할 수 없어요. 화면을 닫거나 새로 고치면 다시 로그인해 주세요.';

/** Keeps the new session or, where that fails, the one from before. */
async function replace(before: KnownSession, next: StoredSession | null, end: SessionEnd): Promise<void> {
  const wasKept = isSessionKept();
  const text = next && JSON.stringify({ ...next, memberId: String(next.memberId) });
  // A full store refuses what it holds already as well, and loses it.
  if (text && wasKept && (await loadSecret(SECRETS.session).catch(() => null)) === text) return;
  try {
    await write(text);
    if ((await loadSecret(SECRETS.session)) !== text) throw new Error('read back another session');
  } catch (error) {
    await write(before ? JSON.stringify(before) : null).catch(() => {});
    throw new Error('SESSION_SAVE_FAILED', { cause: error });
  }
  const isKept = isSessionKept();
  if (next && wasKept && !isKept) void tell('로그인 안내', UNKEPT);
  // Without the reason the other tabs only say that the session is gone.
  if (!next || !isKept) await leaveNote(NEWS, next ? 'unkept' : end).catch(() => {});
  // Why an earlier session has ended says nothing of this one.
  else if (!before) await dropNote(NEWS).catch(() => {});
  callOtherTabs(NEWS);
}

/** Null ends the session; the other tabs tell their member why. */
export type SaveSession = (next: StoredSession | null, end?: SessionEnd) => Promise<void>;

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * The only way to the stored session. All tabs of a browser share it, so their turns follow each other: what `work` has
 * read is still true when it saves. Within a turn the server mustn't be asked and no other turn opened, because all
 * tabs would wait.
 */
export function withStoredSession<T>(work: (stored: KnownSession, save: SaveSession) => Promise<T>): Promise<T> {
  const take = async () => {
    let stored = await read();
    return work(stored, async (next, end = 'loggedOut') => {
      await replace(stored, next, end);
      stored = next;
    });
  };
  const turn = lastTurn.then(() => lockAcrossTabs('session', take));
  lastTurn = turn.catch(() => {});
  return turn;
}

export const loadStoredSession = () => withStoredSession(async (stored) => stored);

/** Why there is no session any more, as far as the tab that ended it could say; null when there is one. */
export const loadSessionEnd = (): Promise<string | null> =>
  withStoredSession(async (stored) => (stored ? null : ((await readNote(NEWS).catch(() => null)) ?? 'unknown')));

/** Another tab has logged in or out, or renewed the tokens. */
export const watchStoredSession = (listener: () => void) => hearOtherTabs(NEWS, listener);

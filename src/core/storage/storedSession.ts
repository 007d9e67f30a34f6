import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { callOtherTabs, hearOtherTabs, lockAcrossTabs } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { KEYS, SECRETS } from './keys';
import { loadText, parseOrForget } from './keyValueStore';
import { loadSecret, saveSecret } from './secrets';

export interface SessionTokens {
  accessToken: string;
  refreshToken: string;
}

/** One entry holds all of it: nothing can read or leave a half, or one member's tokens under another's name. */
export interface StoredSession extends SessionTokens {
  /** Empty after an older version, until the server has said whose tokens they are. */
  memberId: MemberId;
}

/** A damaged entry counts as none: otherwise nobody could ever log in again. */
function parse(text: string): StoredSession | null {
  const stored = parseOrForget<unknown>(text);
  const [accessToken, refreshToken] = [readText(stored, 'accessToken'), readText(stored, 'refreshToken')];
  return accessToken && refreshToken ? { accessToken, refreshToken, memberId: readText(stored, 'memberId') } : null;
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

/** Keeps the new session or, where that fails, the one from before. */
async function replace(before: KnownSession, next: StoredSession | null): Promise<void> {
  const text = next && JSON.stringify({ ...next, memberId: String(next.memberId) });
  try {
    await write(text);
    if ((await loadSecret(SECRETS.session)) !== text) throw new Error('read back another session');
  } catch (error) {
    await write(before ? JSON.stringify(before) : null).catch(() => {});
    throw new Error('SESSION_SAVE_FAILED', { cause: error });
  }
  callOtherTabs(NEWS);
}

export type SaveSession = (next: StoredSession | null) => Promise<void>;

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * The only way to the stored session. All tabs of a browser share it, so each waits for its turn: whatever is read
 * here is still true when it is replaced. Nobody may ask the server in a turn, or open another one.
 */
export function withStoredSession<T>(work: (stored: KnownSession, save: SaveSession) => Promise<T>): Promise<T> {
  const take = async () => {
    let stored = await read();
    return work(stored, async (next) => {
      await replace(stored, next);
      stored = next;
    });
  };
  const turn = lastTurn.then(() => lockAcrossTabs('session', take));
  lastTurn = turn.catch(() => {});
  return turn;
}

export const loadStoredSession = () => withStoredSession(async (stored) => stored);

/** Another tab has logged in or out, or renewed the tokens. */
export const watchStoredSession = (listener: () => void) => hearOtherTabs(NEWS, listener);

export const isSessionKept = () => secureStore.outlastsPage(SECRETS.session);

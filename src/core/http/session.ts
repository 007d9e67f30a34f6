import { idState } from '@/core/atoms/member';
import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type LogoutReason, logoutType } from '@/core/constants/session';
import { sameMember } from '@/core/records/member';
import {
  type KnownSession,
  type SessionTokens,
  type StoredSession,
  withStoredSession,
} from '@/core/storage/storedSession';
import { ApiError } from './answer';

/**
 * One login in this tab, whose token a refresh replaces. Whatever a session still has under way when it ends must
 * change nothing, least of all the next session.
 */
export interface Session {
  token: string | undefined;
  closed: boolean;
}

const sessionOf = (token: string | undefined): Session => ({ token, closed: false });

let current = sessionOf(undefined);

/** A token that no refresh brought belongs to another login, and no token to none. */
export function currentSession(): Session {
  const token = readAtom(tokenState) || undefined;
  if (token !== current.token) current = sessionOf(token);
  return current;
}

export const isOpen = (session: Session): boolean => !session.closed && session === currentSession();

export function checkOpen(session: Session): void {
  if (!isOpen(session)) throw new ApiError('SESSION_ENDED');
}

/**
 * Hands an answer out only while the session that asked for it lasts. What comes later, a lost connection included, is
 * nothing to the next member. Whoever asked before the login is still there after it.
 */
export const whileOpen = <Answer>(session: Session, call: Promise<Answer>): Promise<Answer> =>
  call.finally(() => {
    if (session.token) checkOpen(session);
  });

/** Ends a session before its tokens are gone. False when there was none to end, or it had ended already. */
export function closeSession(session: Session): boolean {
  if (!session.token || !isOpen(session)) return false;
  session.closed = true;
  return true;
}

/** Home carries the logout out, once. */
function askForLogout(session: Session, reason: LogoutReason): void {
  if (closeSession(session)) writeAtom(logOutState, reason);
}

/** The server won't renew this session any more. */
export const expireSession = (session: Session) => askForLogout(session, logoutType.refreshVerify);

/** What a call shows the server; empty while nobody is logged in. */
export const sessionToken = (): string => currentSession().token ?? '';

export function showTokens({ accessToken, refreshToken }: SessionTokens): void {
  writeAtom(tokenState, accessToken);
  writeAtom(refreshTokenState, refreshToken);
}

/**
 * Goes on with the stored session, whichever tab has renewed it. Null when it has ended there, or is another member's:
 * then it ends here as well.
 */
export function takeOver(session: Session, stored: KnownSession): StoredSession | null {
  if (stored === undefined) throw new Error('SESSION_UNREADABLE');
  const myId = readAtom(idState);
  if (!stored || (myId && stored.memberId && !sameMember(stored.memberId, myId))) {
    askForLogout(session, logoutType.otherTab);
    return null;
  }
  if (session.token) {
    session.token = stored.accessToken;
    showTokens(stored);
  }
  return stored;
}

/** Follows what another tab has made of the session. True when this one goes on with newer tokens. */
export function followStoredSession(): Promise<boolean> {
  const session = currentSession();
  return withStoredSession(async (stored) => {
    const isNews = session.token && isOpen(session) && stored !== undefined && stored?.accessToken !== session.token;
    return isNews ? takeOver(session, stored) !== null : false;
  });
}

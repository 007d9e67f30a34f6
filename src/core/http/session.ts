import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type LogoutReason, logoutType } from '@/core/constants/session';
import type { SessionTokens } from '@/core/storage/storedSession';
import { ApiError } from './answer';

/**
 * One login in this tab, whose token a refresh replaces. Whatever a session still has under way when it ends must
 * change nothing, least of all the next session.
 */
export interface Session {
  /** Counts the logins since the app was opened. */
  number: number;
  token: string | undefined;
  closed: boolean;
}

let current: Session = { number: 0, token: undefined, closed: false };

/** A token that no refresh brought belongs to another login, and no token to none. */
export function currentSession(): Session {
  const token = readAtom(tokenState) || undefined;
  if (token !== current.token) current = { number: current.number + 1, token, closed: false };
  return current;
}

export const isOpen = (session: Session): boolean => !session.closed && session === currentSession();

export function checkOpen(session: Session): void {
  if (!isOpen(session)) throw new ApiError('SESSION_ENDED');
}

/** Whether the member who began something has left. Whoever began before the login is still there after it. */
export const hasEnded = (session: Session): boolean => session.token !== undefined && !isOpen(session);

/**
 * Hands an answer out only while the session that asked for it lasts. What comes later, a lost connection included, is
 * nothing to the next member.
 */
export const whileOpen = <Answer>(session: Session, call: Promise<Answer>): Promise<Answer> =>
  call.finally(() => {
    if (hasEnded(session)) throw new ApiError('SESSION_ENDED');
  });

/** Ends a session before its tokens are gone. False when there was none to end, or it had ended already. */
export function closeSession(session: Session): boolean {
  if (!session.token || !isOpen(session)) return false;
  session.closed = true;
  return true;
}

/** Home carries the logout out, once. */
export function askForLogout(session: Session, reason: LogoutReason): void {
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

import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type LogoutReason, logoutType } from '@/core/constants/session';
import type { SessionTokens } from '@/core/records/session';
import { ApiError } from './answer';

/**
 * One login in this tab, whose token a refresh replaces. Calls that are still under way when it ends must change
 * nothing in the next one.
 */
export interface Session {
  token: string | undefined;
  closed: boolean;
}

let current: Session = { token: undefined, closed: false };

/** A token that no refresh brought belongs to another login, and no token to none. */
export function currentSession(): Session {
  const token = readAtom(tokenState) || undefined;
  if (token !== current.token) current = { token, closed: false };
  return current;
}

export const isOpen = (session: Session): boolean => !session.closed && session === currentSession();

export function checkOpen(session: Session): void {
  if (!isOpen(session)) throw new ApiError('SESSION_ENDED');
}

/** Whether the session in which something began has ended by a logout. What began before any login goes on after it. */
export const hasEnded = (session: Session): boolean => session.token !== undefined && !isOpen(session);

/**
 * The outcome of `work`, as long as the member who began it is logged in. After a logout the promise never settles, not
 * even with a failure: the code that waits for it would otherwise go on in the next member's name. What is kept for the
 * whole module while it waits belongs into `perSession`.
 */
export async function whileOpen<Outcome>(work: Promise<Outcome>, session = currentSession()): Promise<Outcome> {
  try {
    return await work;
  } finally {
    if (hasEnded(session)) await new Promise(() => {});
  }
}

/**
 * A value that is made anew for each session, such as the calls that are under way. Without that, a member who logs in
 * again would wait for calls of their former session, which never settle.
 */
export function perSession<Held>(make: () => Held): () => Held {
  let held: { session: Session; value: Held } | undefined;
  return () => {
    const session = currentSession();
    if (held?.session !== session) held = { session, value: make() };
    return held.value;
  };
}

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

/** The same login goes on with other tokens. */
export function renewTokens(tokens: SessionTokens): void {
  const session = currentSession();
  if (session.token && !session.closed) session.token = tokens.accessToken;
  showTokens(tokens);
}

export function showTokens({ accessToken, refreshToken }: SessionTokens): void {
  writeAtom(tokenState, accessToken);
  writeAtom(refreshTokenState, refreshToken);
}

import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type LogoutReason, logoutType } from '@/core/constants/session';
import type { SessionTokens } from '@/core/records/session';
import { ApiError } from './answer';

/**
 * One login in this tab, whose token a refresh replaces. Whatever a session still has under way when it ends must
 * change nothing, least of all the next session.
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

/** Whether the member who began something has left. Whoever began before the login is still there after it. */
export const hasEnded = (session: Session): boolean => session.token !== undefined && !isOpen(session);

/**
 * The outcome of `work`, as long as the member who began it is there. Afterwards none comes, not even a failure:
 * whatever waits for it would go on in the next member's name. What waits module-wide belongs into `perSession`.
 */
export async function whileOpen<Outcome>(work: Promise<Outcome>, session = currentSession()): Promise<Outcome> {
  try {
    return await work;
  } finally {
    if (hasEnded(session)) await new Promise(() => {});
  }
}

/**
 * What only counts in the session that made it, such as the work that is under way. It is made anew for each: nobody
 * who returns waits for a call that their former session left behind.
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

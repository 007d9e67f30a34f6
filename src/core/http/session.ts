import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { logoutType } from '@/core/constants/session';
import type { SessionTokenPair } from './tokenPair';

/**
 * One login, whose token a refresh replaces. Whatever a session
 * still has under way when it ends must change nothing, least of all the next session.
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

/** Ends a session before its tokens are gone. False when there was none to end, or it had ended already. */
export function closeSession(session: Session): boolean {
  if (!session.token || !isOpen(session)) return false;
  session.closed = true;
  return true;
}

/** The server won't renew this session any more: Home logs the member out, once. */
export function expireSession(session: Session): void {
  if (closeSession(session)) writeAtom(logOutState, logoutType.refreshVerify);
}

/** What a call shows the server; empty while nobody is logged in. */
export const sessionToken = (): string => currentSession().token ?? '';

export function replaceTokens(session: Session, { accessToken, refreshToken }: SessionTokenPair): void {
  session.token = accessToken;
  writeAtom(tokenState, accessToken);
  writeAtom(refreshTokenState, refreshToken);
}

import { readMember } from '@/core/records/member';
import type { OpenedSession, SessionTokens } from '@/core/records/session';
import { firstPresent, type Row, readText } from '@/core/values/read';

/** A number in a token's place comes from a damaged answer: no server would know it again. */
const readToken = (answer: Row, ...names: string[]): string =>
  typeof firstPresent(answer, ...names) === 'string' ? readText(answer, ...names) : '';

/** Servers name the access token either way. Either token may be empty. */
export const readTokens = (answer: Row): SessionTokens => ({
  accessToken: readToken(answer, 'accessToken', 'token'),
  refreshToken: readToken(answer, 'refreshToken'),
});

/** Null unless the answer lets its member in. */
export function readOpenedSession(answer: Row): OpenedSession | null {
  const tokens = readTokens(answer);
  const userInfo = readMember(answer.userInfo);
  return tokens.accessToken && userInfo ? { ...tokens, userInfo } : null;
}

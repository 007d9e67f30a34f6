import { refreshTokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { SessionTokens } from '@/core/records/session';
import { clearAuthSessionOnly, type EndedSession } from '@/core/storage/lastLogin';
import { messageOf } from '@/core/values/messageOf';
import { RULES } from '@/core/wire/rules';
import { bothTokens, postJson } from './request';
import { closeSession, currentSession, sessionToken } from './session';

async function revoke({ accessToken, refreshToken }: SessionTokens): Promise<boolean> {
  try {
    const answer = await postJson('logout', {}, 10_000, bothTokens(accessToken, refreshToken));
    return RULES.logout(answer).is === 'done';
  } catch (error) {
    console.log('[logout]', messageOf(error));
    return false;
  }
}

/**
 * Ends the session here, and then at the server, whether or not it confirms; fails only when the stored session can't
 * be deleted. The session is closed first: a refresh that is still under way must not bring it back. The stored tokens
 * are the newest ones, since another tab may have renewed them, and name the session also when they have expired. Once
 * they are gone, the store is left alone: the next login may come before the server's answer.
 */
export async function APIfetchLogout(given?: EndedSession): Promise<{ revoked: boolean }> {
  const held = { accessToken: sessionToken(), refreshToken: readAtom(refreshTokenState) ?? '' };
  closeSession(currentSession());
  const cleared = clearAuthSessionOnly(given);
  const ended = await cleared.catch(() => null);
  const revoked = await revoke(ended ?? held);
  await cleared;
  return { revoked };
}

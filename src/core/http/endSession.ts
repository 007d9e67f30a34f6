import { refreshTokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { SessionTokens } from '@/core/storage/storedSession';
import { clearAuthSessionOnly } from '@/core/storage/wipes';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';
import { bothTokens, postJson } from './request';
import { closeSession, currentSession, sessionToken } from './session';

/**
 * Ends the session here, and then at the server, whether or not it confirms. The session is closed first: a refresh
 * that is still under way must not bring it back. The stored tokens are the newest ones: another tab may have renewed
 * them.
 */
export async function endSession(revoke: (ended: SessionTokens) => Promise<ApiResult>): Promise<{ revoked: boolean }> {
  const held = { accessToken: sessionToken(), refreshToken: readAtom(refreshTokenState) ?? '' };
  closeSession(currentSession());
  const cleared = clearAuthSessionOnly();
  const ended = await cleared.catch(() => null);
  try {
    const { status, data } = await revoke(ended ?? held);
    return { revoked: status === httpStatusCode.SUCCESS && isRow(data) && data.ok === true };
  } finally {
    await cleared;
  }
}

/** The refresh token names the session also when its access token has expired. */
export const APIfetchLogout = () =>
  endSession(({ accessToken, refreshToken }) => postJson('logout', {}, 10_000, bothTokens(accessToken, refreshToken)));

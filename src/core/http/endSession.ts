import { clearAuthSessionOnly } from '@/core/storage/wipes';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';
import { bearer, postJson } from './request';
import { closeSession, currentSession } from './session';

/**
 * Ends the session here, whether or not the server confirms that it has revoked it. It is closed
 * first: a refresh that is still under way must not bring it back.
 */
export async function endSession(revoke: () => Promise<ApiResult>): Promise<{ revoked: boolean }> {
  closeSession(currentSession());
  try {
    const { status, data } = await revoke();
    return { revoked: status === httpStatusCode.SUCCESS && isRow(data) && data.ok === true };
  } finally {
    await clearAuthSessionOnly();
  }
}

export const APIfetchLogout = (token: string | null | undefined) =>
  endSession(() => postJson('logout', {}, 10_000, { headers: bearer(token ?? '') }));

import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { loadText } from '@/core/storage/keyValueStore';
import { loadRefreshToken, loadToken, saveRefreshToken, saveToken } from '@/core/storage/tokens';
import { isRow, type Row, readText } from '@/core/values/read';
import { lockAcrossTabs } from '@/platform/otherTabs';
import { type ApiResult, toApiResult } from './answer';

export interface SessionTokenPair {
  accessToken: string;
  refreshToken: string;
}

/** An answer whose tokens are kept; servers name the access token either way. */
export type KeptSession = Row & SessionTokenPair & { token: string };

/** A server that keeps the refresh token as it was leaves it out of the answer. */
export function retainVerifiedRefreshToken(answer: ApiResult, refreshToken: string | null | undefined): ApiResult {
  const data = isRow(answer.data) ? answer.data : {};
  if (answer.status !== 200 || data.ok === false || 'refreshToken' in data) return answer;
  if (!refreshToken) throw new Error('SESSION_RESPONSE_INVALID');
  return toApiResult({ ...answer, data: { ...data, refreshToken } });
}

async function loadPair(): Promise<Partial<SessionTokenPair>> {
  const [accessToken, refreshToken] = await Promise.all([loadToken(), loadRefreshToken()]);
  return { accessToken, refreshToken };
}

/** Tokens and the id of their member change hands in one go: a tab that reads them in between would mix up two members. */
export const lockStoredSession = <T>(work: () => Promise<T>): Promise<T> => lockAcrossTabs('session', work);

/**
 * The tokens that another tab of the browser has renewed for the same member since this one last did.
 * The server knows only the newest ones. Until a stored session is verified its member isn't known.
 */
export async function loadPairOfOtherTab(heldRefreshToken: string, memberId: MemberId): Promise<KeptSession | null> {
  const [{ accessToken, refreshToken }, owner] = await lockStoredSession(() =>
    Promise.all([loadPair(), loadText(KEYS.userId)]),
  );
  const isNewer = heldRefreshToken !== '' && refreshToken !== heldRefreshToken;
  if (!isNewer || !accessToken || !refreshToken || (memberId && !sameMember(owner, memberId))) return null;
  return { accessToken, refreshToken, token: accessToken };
}

async function savePair({ accessToken, refreshToken }: Partial<SessionTokenPair>): Promise<boolean> {
  const writes = await Promise.allSettled([saveToken(accessToken), saveRefreshToken(refreshToken)]);
  return writes.every((write) => write.status === 'fulfilled');
}

/**
 * Keeps both tokens of an answer, or neither: what was kept before comes back when they can't be read back.
 * `isWanted` says whether the session is still the one to keep: after a logout nothing may come back.
 */
export async function persistTokenPair(answer: unknown, isWanted = () => true): Promise<KeptSession> {
  const pair = {
    accessToken: readText(answer, 'accessToken', 'token'),
    refreshToken: readText(answer, 'refreshToken'),
  };
  if (!isRow(answer) || answer.ok === false || !pair.accessToken || !pair.refreshToken) {
    throw new Error('SESSION_RESPONSE_INVALID');
  }
  // Asked for in one go: a logout that comes in between deletes after this, never between the two.
  const [previous, saved] = await Promise.all([loadPair(), savePair(pair)]);
  const kept = await loadPair();
  if (!saved || kept.accessToken !== pair.accessToken || kept.refreshToken !== pair.refreshToken) {
    if (isWanted()) await savePair(previous);
    throw new Error('SESSION_SAVE_FAILED');
  }
  return { ...answer, ...pair, token: pair.accessToken };
}

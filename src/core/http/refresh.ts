import { idState } from '@/core/atoms/member';
import { refreshTokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { lockAcrossTabs } from '@/platform/otherTabs';
import { ApiError, type ApiResult, toApiError } from './answer';
import { bearer, CLIENT_HEADER, postJson } from './request';
import { currentSession, expireSession, isOpen, replaceTokens, type Session } from './session';
import { type KeptSession, loadPairOfOtherTab, persistTokenPair, retainVerifiedRefreshToken } from './tokenPair';

/** The server refused to renew the session, and may have said why. */
export class RefreshRejectedError extends Error {
  readonly status: number;
  readonly data: { code?: unknown };

  constructor({ status, data }: ApiResult) {
    super('REFRESH_REJECTED');
    this.status = status;
    this.data = isRow(data) && data.code !== undefined ? { code: data.code } : {};
  }
}

type AskServer = () => Promise<ApiResult>;

const isRefused = ({ status, data }: ApiResult) =>
  status !== httpStatusCode.SUCCESS || (isRow(data) && data.ok === false);

async function renew(session: Session, heldRefreshToken: string, askServer: AskServer): Promise<KeptSession> {
  const checkOpen = () => {
    if (!isOpen(session)) throw new Error('SESSION_ENDED');
  };
  const takeOver = () => loadPairOfOtherTab(heldRefreshToken, readAtom(idState));

  let kept = await takeOver();
  checkOpen();
  if (!kept) {
    const answer = await askServer();
    checkOpen();
    kept = isRefused(answer) ? await takeOver() : await persistTokenPair(answer.data, () => isOpen(session));
    if (!kept) throw new RefreshRejectedError(answer);
    checkOpen();
  }
  replaceTokens(session, kept);
  return kept;
}

/** Lets one refresh of a session run at a time, in all tabs: whoever needs one meanwhile shares its outcome. */
export function createRefreshCoordinator() {
  let underWay: { session: Session; outcome: Promise<KeptSession> } | undefined;

  return (heldRefreshToken: string, askServer: AskServer): Promise<KeptSession> => {
    const session = currentSession();
    if (underWay?.session === session) return underWay.outcome;
    const outcome = lockAcrossTabs('refresh', () => renew(session, heldRefreshToken, askServer)).finally(() => {
      if (underWay?.outcome === outcome) underWay = undefined;
    });
    underWay = { session, outcome };
    return outcome;
  };
}

const refreshOnce = createRefreshCoordinator();

/** Renews the session. The new tokens are kept, and in the atoms, before anybody hears of them. */
export function APIfetchRefresh(
  accessToken: string,
  { timeoutMs = 15_000, refreshToken = readAtom(refreshTokenState) ?? '' } = {},
): Promise<KeptSession> {
  return refreshOnce(refreshToken, async () => {
    try {
      const answer = await postJson('refresh', { id: readAtom(idState), refreshToken }, timeoutMs, {
        headers: { ...CLIENT_HEADER, ...bearer(accessToken), Refresh: refreshToken },
      });
      return retainVerifiedRefreshToken(answer, refreshToken);
    } catch (error) {
      console.log('[APIfetchRefresh] catch', messageOf(error));
      throw toApiError(error, 'refresh_fetch_failed');
    }
  });
}

/** What a call makes of a refused refresh: it fails, or goes on with the answer that it has. */
type OnRefused = (refusal: RefreshRejectedError, answer: ApiResult) => ApiResult;

export const failWith =
  (code: string): OnRefused =>
  ({ status, data }) => {
    throw new ApiError(status === httpStatusCode.UNAUTHORIZED ? code : 'refresh_unexpected', { status, data });
  };

/**
 * Sends a call, and once more with a new token when the server says that the old one has expired.
 * When the session can't be renewed any more it ends, and Home logs the member out.
 */
export async function sendWithRefresh(
  send: (token: string) => Promise<ApiResult>,
  onRefused: OnRefused,
): Promise<ApiResult> {
  const session = currentSession();
  const used = session.token ?? '';
  const answer = await send(used);
  if (answer.status !== httpStatusCode.UNAUTHORIZED || !isOpen(session)) return answer;

  // Another call has renewed the session meanwhile.
  if (session.token && session.token !== used) return send(session.token);

  let renewed: KeptSession;
  try {
    renewed = await APIfetchRefresh(used);
  } catch (error) {
    if (error instanceof RefreshRejectedError) {
      if (error.status === httpStatusCode.UNAUTHORIZED) expireSession(session);
      else console.log('ServerError, APIfetch refresh');
      return onRefused(error, answer);
    }
    if (!isOpen(session)) return answer;
    throw error;
  }
  return send(renewed.accessToken);
}

import { idState } from '@/core/atoms/member';
import { refreshTokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { SessionTokens } from '@/core/records/session';
import { type KnownSession, type StoredSession, withStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { RULES } from '@/core/wire/rules';
import { lockAcrossTabs } from '@/platform/otherTabs';
import { ApiError, type ApiResult, toApiError, toApiResult } from './answer';
import { takeOver } from './followSession';
import { bearer, CLIENT_HEADER, postJson } from './request';
import { checkOpen, currentSession, expireSession, isOpen, type Session, whileOpen } from './session';

/** The server hasn't renewed the session, and may have said why. */
export class RefreshRejectedError extends Error {
  readonly status: number;
  readonly data: { code?: unknown };
  /** What it has against the session; null where it is in trouble, or asked too often, and has said nothing of it. */
  readonly why: 'ended' | 'other' | null;

  constructor({ status, data }: ApiResult, why: 'ended' | 'other' | null) {
    super('REFRESH_REJECTED');
    this.status = status;
    this.why = why;
    this.data = isRow(data) && data.code !== undefined ? { code: data.code } : {};
  }
}

/** A server that keeps the refresh token as it was leaves it out of the answer. */
export const retainVerifiedRefreshToken = <Tokens extends SessionTokens>(tokens: Tokens, held: string): Tokens => ({
  ...tokens,
  refreshToken: tokens.refreshToken || held,
});

type AskServer = () => Promise<ApiResult>;

/** Fails with what the server said where it hasn't renewed them. */
function renewedTokens(answer: ApiResult): SessionTokens {
  const reply = RULES.refresh(answer);
  if (reply.is === 'done') return reply.said;
  const why = reply.is === 'refused' ? reply.why : null;
  throw why === 'incomplete' ? new Error('SESSION_RESPONSE_INVALID') : new RefreshRejectedError(answer, why);
}

/**
 * The stored session is read before and after the server is asked. Where another tab has changed it, that counts and
 * the answer is thrown away: tokens that were replaced, or a member who has left, must not come back.
 */
async function renew(session: Session, heldToken: string, askServer: AskServer): Promise<StoredSession> {
  const isHeld = (stored: KnownSession): stored is StoredSession => stored?.accessToken === heldToken;

  let stored = await withStoredSession(async (found) => found);
  checkOpen(session);
  if (isHeld(stored)) {
    const answer = await askServer();
    stored = await withStoredSession(async (found, save) => {
      checkOpen(session);
      if (!isHeld(found)) return found;
      const renewed = { ...found, ...retainVerifiedRefreshToken(renewedTokens(answer), found.refreshToken) };
      await save(renewed);
      return renewed;
    });
    checkOpen(session);
  }
  const kept = takeOver(session, stored);
  if (!kept) throw new ApiError('SESSION_ENDED');
  return kept;
}

/** Keeps the session from being renewed meanwhile, in all tabs. `work` must end, and renew nothing itself. */
export const withoutRenewal = <Outcome>(work: () => Promise<Outcome>): Promise<Outcome> =>
  lockAcrossTabs('refresh', work);

/** Lets one refresh of a session run at a time, in all tabs: whoever needs one meanwhile shares its outcome. */
export function createRefreshCoordinator() {
  let underWay: { session: Session; outcome: Promise<SessionTokens> } | undefined;

  return (heldToken: string, askServer: AskServer): Promise<SessionTokens> => {
    const session = currentSession();
    if (underWay?.session === session) return underWay.outcome;
    const outcome = withoutRenewal(() => renew(session, heldToken, askServer)).finally(() => {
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
): Promise<SessionTokens> {
  return refreshOnce(accessToken, async () => {
    // Nothing can renew a session that came without one.
    if (!refreshToken) return toApiResult({ status: httpStatusCode.UNAUTHORIZED });
    try {
      return await postJson('refresh', { id: readAtom(idState), refreshToken }, timeoutMs, {
        headers: { ...CLIENT_HEADER, ...bearer(accessToken), Refresh: refreshToken },
      });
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
 * Once the member has left nothing comes of it any more: no caller has to ask whose answer it got.
 */
export async function sendWithRefresh(
  send: (token: string) => Promise<ApiResult>,
  onRefused: OnRefused,
): Promise<ApiResult> {
  const session = currentSession();
  const ask = (token: string) => whileOpen(send(token), session);
  const used = session.token ?? '';
  const answer = await ask(used);
  if (answer.status !== httpStatusCode.UNAUTHORIZED || !isOpen(session)) return answer;

  // Another call has renewed the session meanwhile.
  if (session.token && session.token !== used) return ask(session.token);

  let renewed: SessionTokens;
  try {
    renewed = await APIfetchRefresh(used);
  } catch (error) {
    if (error instanceof RefreshRejectedError) {
      if (error.why === 'ended') expireSession(session);
      else console.log('ServerError, APIfetch refresh');
      return onRefused(error, answer);
    }
    return whileOpen(Promise.reject(error), session);
  }
  return ask(renewed.accessToken);
}

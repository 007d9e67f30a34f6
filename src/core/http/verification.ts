import type { SessionTokens } from '@/core/records/session';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { AnswerOf, ApiPath, BodyOf } from '@/core/wire/payload';
import { ApiError, type ApiResult, toApiError } from './answer';
import { APIfetchRefresh, RefreshRejectedError, retainVerifiedRefreshToken } from './refresh';
import { bothTokens, logged, postJson, type TimeLimit } from './request';

const KNOWN_REFUSALS = [
  'REFRESH_IDENTITY_INVALID',
  'REFRESH_IDENTITY_MISMATCH',
  'REFRESH_SESSION_INVALID',
  'REFRESH_USER_NOT_FOUND',
];

/** Shows the server both tokens and never renews them: whether they still hold is the question. */
export async function APIfetchVerify<Path extends ApiPath, Body extends BodyOf<Path>>(
  path: Path,
  body: Body,
  accessToken: string,
  refreshToken: string,
  { timeoutMs = 15_000 }: TimeLimit = {},
): Promise<ApiResult<AnswerOf<Path>>> {
  try {
    const call = postJson(path, body, timeoutMs, bothTokens(accessToken, refreshToken));
    return (await logged('[APIfetchVerify] response', path, call)) as ApiResult<AnswerOf<Path>>;
  } catch (error) {
    console.log('[APIfetchVerify] catch', { path, message: messageOf(error) });
    throw toApiError(error, 'api_fetch_verify_failed');
  }
}

interface VerifiedSession extends ApiResult<AnswerOf<'verifyLoginInfo'>> {
  /** The access token that was shown last: the session may have been renewed on the way. */
  sentToken: string;
}

/**
 * Asks whether a stored session still holds, renewing it once if need be. The answer always
 * carries the refresh token to keep. It never logs anybody out: there may be nobody to log out yet.
 */
export async function APIfetchVerifyLoginInfo(
  body: Partial<BodyOf<'verifyLoginInfo'>>,
  accessToken: string,
  refreshToken: string,
  { timeoutMs = 15_000 }: TimeLimit = {},
): Promise<VerifiedSession> {
  const started = Date.now();
  const send = (held: SessionTokens) =>
    logged(
      '[APIfetchVerifyLoginInfo] response',
      'verifyLoginInfo',
      postJson('verifyLoginInfo', body, timeoutMs, bothTokens(held.accessToken, held.refreshToken)),
    );
  try {
    let held: SessionTokens = { accessToken, refreshToken };
    let answer = await send(held);
    if (answer.status === httpStatusCode.UNAUTHORIZED && refreshToken) {
      held = await APIfetchRefresh(accessToken, { timeoutMs, refreshToken });
      answer = await send(held);
    }
    const completed = retainVerifiedRefreshToken(answer, held.refreshToken) as ApiResult<AnswerOf<'verifyLoginInfo'>>;
    return { ...completed, sentToken: held.accessToken };
  } catch (error) {
    const status = error instanceof RefreshRejectedError || error instanceof ApiError ? error.status : 0;
    const code = error instanceof RefreshRejectedError ? error.data.code : undefined;
    const known = KNOWN_REFUSALS.find((refusal) => refusal === code);
    console.log('[SESSION_RESTORE_FAILURE]', { status, code: known, elapsedMs: Date.now() - started });
    throw new ApiError('verify_login_info_failed', { status, data: { code }, cause: error });
  }
}

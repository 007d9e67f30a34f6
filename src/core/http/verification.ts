import type { SessionTokens } from '@/core/records/session';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { BodyOf } from '@/core/wire/payload';
import { type ReplyOf, RULES } from '@/core/wire/rules';
import { ApiError, type ApiResult, toApiError } from './answer';
import { APIfetchRefresh, RefreshRejectedError, retainVerifiedRefreshToken } from './refresh';
import { bothTokens, logged, postJson, type TimeLimit } from './request';

const KNOWN_REFUSALS = [
  'REFRESH_IDENTITY_INVALID',
  'REFRESH_IDENTITY_MISMATCH',
  'REFRESH_SESSION_INVALID',
  'REFRESH_USER_NOT_FOUND',
];

type VerifyPath = 'verifyLoginInfo' | 'verifyLoginKakao';

/** What the server says of a stored session. Where it knows it again, with all that there is to keep. */
export interface Verified<Path extends VerifyPath> {
  reply: ReplyOf<Path>;
  /** The access token that was shown last: the session may have been renewed on the way. */
  sentToken: string;
}

function verifiedBy<Path extends VerifyPath>(path: Path, answer: ApiResult, held: SessionTokens): Verified<Path> {
  const reply = RULES[path](answer) as ReplyOf<Path>;
  if (reply.is === 'done') {
    const { said } = reply;
    reply.said = {
      ...retainVerifiedRefreshToken(said, held.refreshToken),
      accessToken: said.accessToken || held.accessToken,
    };
  }
  return { reply, sentToken: held.accessToken };
}

/** Shows the server both tokens and never renews them: whether they still hold is the question. */
export async function APIfetchVerify<Path extends VerifyPath>(
  path: Path,
  body: BodyOf<Path>,
  held: SessionTokens,
  { timeoutMs = 15_000 }: TimeLimit = {},
): Promise<Verified<Path>> {
  try {
    const call = postJson(path, body, timeoutMs, bothTokens(held.accessToken, held.refreshToken));
    return verifiedBy(path, await logged('[APIfetchVerify] response', path, call), held);
  } catch (error) {
    console.log('[APIfetchVerify] catch', { path, message: messageOf(error) });
    throw toApiError(error, 'api_fetch_verify_failed');
  }
}

/**
 * Asks whether a stored session still holds, renewing it once if need be. It never logs anybody out: there may be nobody
 * to log out yet.
 */
export async function APIfetchVerifyLoginInfo(
  { accessToken, refreshToken }: SessionTokens,
  { timeoutMs = 15_000 }: TimeLimit = {},
): Promise<Verified<'verifyLoginInfo'>> {
  const started = Date.now();
  const send = (held: SessionTokens) =>
    logged(
      '[APIfetchVerifyLoginInfo] response',
      'verifyLoginInfo',
      postJson('verifyLoginInfo', {}, timeoutMs, bothTokens(held.accessToken, held.refreshToken)),
    );
  try {
    let held: SessionTokens = { accessToken, refreshToken };
    let answer = await send(held);
    if (answer.status === httpStatusCode.UNAUTHORIZED && refreshToken) {
      held = await APIfetchRefresh(accessToken, { timeoutMs, refreshToken });
      answer = await send(held);
    }
    return verifiedBy('verifyLoginInfo', answer, held);
  } catch (error) {
    const status = error instanceof RefreshRejectedError || error instanceof ApiError ? error.status : 0;
    const code = error instanceof RefreshRejectedError ? error.data.code : undefined;
    const known = KNOWN_REFUSALS.find((refusal) => refusal === code);
    console.log('[SESSION_RESTORE_FAILURE]', { status, code: known, elapsedMs: Date.now() - started });
    throw new ApiError('verify_login_info_failed', { status, data: { code }, cause: error });
  }
}

import { messageOf } from '@/core/values/messageOf';
import type { ApiPath } from '@/core/wire/payload';
import { type ApiResult, toApiError } from './answer';
import { normalizeApiPath } from './publicPaths';
import { failWith, sendWithRefresh } from './refresh';
import {
  apiAddress,
  bearer,
  CLIENT_HEADER,
  fetchWithTimeout,
  logged,
  NoAnswerError,
  postJson,
  type TimeLimit,
} from './request';
import { sessionToken, whileOpen } from './session';
import { showNetworkAlert } from './showNetworkAlert';

// Only `callServer` and its siblings ask with these: what an answer means stands in `core/wire/rest`.

export interface FetchOptions extends TimeLimit {
  /** Says nothing to the member when no answer comes; the call fails all the same. */
  silentNetworkAlert?: boolean;
  /** "post_login" changes what the member is told; any other label is only logged. */
  alertContext?: string;
  refreshUnauthorized?: boolean;
}

const refused = failWith('session_refresh_failed');

/** Asks the server as the logged-in member. Fails only when no answer comes or the session can't be renewed. */
export async function APIfetch(path: ApiPath, body: object, options: FetchOptions = {}): Promise<ApiResult> {
  const { timeoutMs = 10_000, silentNetworkAlert = false, alertContext = 'default' } = options;
  const { refreshUnauthorized = true } = options;
  const started = Date.now();
  const first = sessionToken();
  const send = (used: string) =>
    logged(
      used === first ? '[APIfetch] response' : '[APIfetch] response after refresh',
      path,
      postJson(path, body, timeoutMs, { headers: { ...CLIENT_HEADER, ...bearer(used) } }),
    );
  console.log('[APIfetch] request', { method: 'POST', path, alertContext });
  console.log('[API_REQUEST_URL]', apiAddress(path));
  try {
    return await (refreshUnauthorized ? sendWithRefresh(send, refused) : whileOpen(send(first)));
  } catch (error) {
    const message = messageOf(error);
    const elapsedMs = Date.now() - started;
    console.log('[APIfetch] catch', { path, message, silentNetworkAlert, alertContext, elapsedMs });
    if (error instanceof NoAnswerError && !silentNetworkAlert) showNetworkAlert(alertContext);
    throw toApiError(error, 'api_fetch_failed');
  }
}

/** Reads what the server keeps under an address. Tells the member nothing itself. */
export async function APIget(
  path: ApiPath,
  query: Record<string, string> = {},
  { timeoutMs = 12_000 }: TimeLimit = {},
): Promise<ApiResult> {
  const address = `${apiAddress(path)}?${new URLSearchParams(query)}`;
  const send = (used: string) =>
    logged(
      '[APIget] response',
      path,
      fetchWithTimeout(
        address,
        { headers: { Accept: 'application/json', ...CLIENT_HEADER, ...bearer(used) } },
        timeoutMs,
      ),
    );
  return sendWithRefresh(send, refused);
}

/** For loads that a screen cancels when it closes or asks again. */
export async function APIfetchAbort(
  path: ApiPath,
  body: object,
  signal: AbortSignal | null | undefined,
  { timeoutMs = 60_000 }: TimeLimit = {},
): Promise<ApiResult> {
  const send = (used: string) =>
    logged('[APIfetchAbort] response', path, postJson(path, body, timeoutMs, { headers: bearer(used), signal }));
  try {
    return await sendWithRefresh(send, refused);
  } catch (error) {
    console.log('[APIfetchAbort] catch', { path, message: messageOf(error) });
    throw toApiError(error, 'api_fetch_abort_failed');
  }
}

const LOGIN = { method: 'POST', endpoint: '/login' };

function failureClass(error: unknown): 'TIMEOUT' | 'NETWORK' | 'UNKNOWN' {
  if (!(error instanceof NoAnswerError)) return 'UNKNOWN';
  return error.name === 'AbortError' ? 'TIMEOUT' : 'NETWORK';
}

/** Asks what needs no login. A 401 is an answer like any other. */
export async function APIfetchNotAuthorization(
  path: ApiPath,
  body: object,
  { timeoutMs = 10_000 }: TimeLimit = {},
): Promise<ApiResult> {
  const target = normalizeApiPath(path);
  const isLogin = target === 'login';
  // A redirect would hand the member's Kakao token to whoever it leads to.
  const holdsKakaoToken = 'kakaoAccessToken' in body && typeof body.kakaoAccessToken === 'string';
  const redirect = holdsKakaoToken ? 'error' : 'follow';
  if (isLogin) console.log('[API_FETCH/login]', LOGIN);
  try {
    const answer = await postJson(target, body, timeoutMs, { headers: CLIENT_HEADER, redirect });
    if (isLogin) console.log('[API_FETCH/login]', { ...LOGIN, status: answer.status });
    return answer;
  } catch (error) {
    if (isLogin) console.log('[API_FETCH/login]', { ...LOGIN, failure: failureClass(error) });
    throw toApiError(error, 'network_failed');
  }
}

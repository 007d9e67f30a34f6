import { API_URL } from '@/core/config/services';
import { noteLoss } from '@/core/reconnection';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { type Answered, ApiError, type ApiResult, normalizeFetchResponse } from './answer';

const REASONS = {
  network: { name: 'NetworkError', message: 'Network request failed' },
  timeout: { name: 'AbortError', message: 'Request aborted: timeout' },
  aborted: { name: 'AbortError', message: 'Request aborted' },
};

/** Phone and browsers word their failures differently; here all have one of three names. */
export class NoAnswerError extends Error {
  constructor(reason: keyof typeof REASONS, cause: unknown) {
    super(REASONS[reason].message);
    this.name = REASONS[reason].name;
    this.cause = cause;
  }
}

/** Whether a call failed because nothing came back in time. Any other failure has nothing to do with the connection. */
export const gotNoAnswer = (failure: unknown): boolean =>
  failure instanceof NoAnswerError || (failure instanceof ApiError && gotNoAnswer(failure.cause));

/** Whether nothing came back because the wait had an end. */
export const ranOutOfTime = (failure: unknown): boolean =>
  gotNoAnswer(failure) && messageOf(failure) === REASONS.timeout.message;

interface RequestOptions extends RequestInit {
  /** Nobody waits for its answer: that it got lost is no reason to ask for anything anew. */
  isUnawaited?: boolean;
}

/** What carries a request: `fetch`, or what does better with files. */
export type Send = (url: string, options: RequestInit) => Promise<Answered>;

/**
 * Sends a request and reads the whole answer within the time limit: a body
 * that stops half-way would otherwise hang its screen for ever.
 */
export async function fetchWithTimeout(
  url: string,
  { isUnawaited = false, ...options }: RequestOptions = {},
  timeoutMs = 10_000,
  send: Send = fetch,
): Promise<ApiResult> {
  const stop = new AbortController();
  const abort = () => stop.abort();
  const caller = options.signal;
  let timedOut = false;
  const tellLoss = isUnawaited ? () => {} : noteLoss;
  const timer = setTimeout(() => {
    timedOut = true;
    abort();
  }, timeoutMs);
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  try {
    const answer = await normalizeFetchResponse(await send(url, { ...options, signal: stop.signal }));
    // A phone that was stopped half-way hands on what had come by then, as if it were all.
    if (stop.signal.aborted) throw new Error('stopped half-way');
    if (answer.status >= httpStatusCode.SERVERERROR) tellLoss();
    return answer;
  } catch (error) {
    if (timedOut || !stop.signal.aborted) tellLoss();
    throw new NoAnswerError(timedOut ? 'timeout' : stop.signal.aborted ? 'aborted' : 'network', error);
  } finally {
    clearTimeout(timer);
    caller?.removeEventListener('abort', abort);
  }
}

export interface TimeLimit {
  timeoutMs?: number;
}

export const CLIENT_HEADER = { 'X-PR18-Client': 'mobile' };

export const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

export const bothTokens = (accessToken: string, refreshToken: string) => ({
  headers: { ...bearer(accessToken), Refresh: refreshToken },
});

export const apiAddress = (path: string) => `${API_URL}/${path}`;

interface PostOptions extends Pick<RequestOptions, 'signal' | 'redirect' | 'isUnawaited'> {
  headers: Record<string, string>;
}

export function postJson(
  path: string,
  body: object,
  timeoutMs: number,
  { headers, ...options }: PostOptions,
): Promise<ApiResult> {
  const json = { 'Content-Type': 'application/json', ...headers };
  return fetchWithTimeout(
    apiAddress(path),
    { ...options, method: 'POST', headers: json, body: JSON.stringify(body) },
    timeoutMs,
  );
}

/** One line for every answer. Tokens and bodies stay out of the log. */
export async function logged(tag: string, path: string, call: Promise<ApiResult>): Promise<ApiResult> {
  const started = Date.now();
  const answer = await call;
  console.log(tag, { path, status: answer.status, ok: answer.ok, elapsedMs: Date.now() - started });
  return answer;
}

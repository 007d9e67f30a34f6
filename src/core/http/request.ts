import { API_URL } from '@/core/config/services';
import { type ApiResult, normalizeFetchResponse } from './answer';

/** Phone and browsers word their failures differently; callers choose what they say by these texts. */
export class NoAnswerError extends Error {
  readonly timedOut: boolean;

  constructor(reason: 'network' | 'timeout' | 'aborted', cause: unknown) {
    super(
      { network: 'Network request failed', timeout: 'Request aborted: timeout', aborted: 'Request aborted' }[reason],
    );
    this.name = reason === 'network' ? 'NetworkError' : 'AbortError';
    this.timedOut = reason === 'timeout';
    this.cause = cause;
  }
}

/**
 * Sends a request and reads the whole answer within the time limit: a body
 * that stops half-way would otherwise hang its screen for ever.
 */
export async function fetchWithTimeout(url: string, options: RequestInit = {}, timeoutMs = 10_000): Promise<ApiResult> {
  const stop = new AbortController();
  const abort = () => stop.abort();
  const caller = options.signal;
  let timedOut = false;
  const timer = setTimeout(() => {
    timedOut = true;
    abort();
  }, timeoutMs);
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  try {
    return await normalizeFetchResponse(await fetch(url, { ...options, signal: stop.signal }));
  } catch (error) {
    throw new NoAnswerError(timedOut ? 'timeout' : stop.signal.aborted ? 'aborted' : 'network', error);
  } finally {
    clearTimeout(timer);
    caller?.removeEventListener('abort', abort);
  }
}

export const CLIENT_HEADER = { 'X-PR18-Client': 'mobile' };

export const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

export const apiAddress = (path: string) => `${API_URL}/${path}`;

export function postJson(
  path: string,
  body: object,
  timeoutMs: number,
  { headers, ...options }: Omit<RequestInit, 'headers'> & { headers: Record<string, string> },
): Promise<ApiResult> {
  return fetchWithTimeout(
    apiAddress(path),
    {
      ...options,
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
    },
    timeoutMs,
  );
}

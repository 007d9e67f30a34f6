import { messageOf } from '@/core/values/messageOf';

/** What the server answered, whatever the status. */
export interface ApiResult<Answer = unknown> {
  /** Whether the status is one of 200 to 299. */
  ok: boolean;
  status: number;
  /** The parsed body; null when it is empty, and its bare text when it isn't JSON (a proxy's error page). */
  data: Answer | null;
  headers: Pick<Headers, 'get'>;
  json(): Promise<Answer | null>;
  text(): Promise<string>;
}

interface ErrorDetails {
  status?: number;
  data?: unknown;
  cause?: unknown;
}

/** A call that got no answer, or whose session could not be renewed. */
export class ApiError extends Error {
  /** 0 when no answer came. */
  readonly status: number;
  readonly data: unknown;

  constructor(message: string, { status = 0, data = null, cause }: ErrorDetails = {}) {
    super(message);
    this.name = 'ApiError';
    this.status = status;
    this.data = data;
    if (cause !== undefined) this.cause = cause;
  }
}

/** The code stands in for a failure that says nothing itself. */
export function toApiError(failure: unknown, code: string): ApiError {
  return failure instanceof ApiError ? failure : new ApiError(messageOf(failure) || code, { cause: failure });
}

const NO_HEADERS = { get: () => null };

export function toApiResult<Answer = unknown>({
  status = 0,
  data = null,
  headers = NO_HEADERS,
}: Partial<Pick<ApiResult<Answer>, 'status' | 'data' | 'headers'>>): ApiResult<Answer> {
  return {
    ok: status >= 200 && status < 300,
    status,
    data,
    headers,
    json: async () => data,
    text: async () => (typeof data === 'string' ? data : JSON.stringify(data ?? '')),
  };
}

export function parseBody(text: string): unknown {
  if (!text) return '';
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * What a proxy or a Wi-Fi puts in an answer's place. Its type doesn't tell, for some servers call a bare "OK" a page, and
 * neither does its first sign: official services answer in XML.
 */
export const isPage = (data: unknown): boolean =>
  typeof data === 'string' && /^\s*<(?:!doctype html|html|head|body|meta|script|title|pre)\b/i.test(data);

export type Answered = Pick<Response, 'status' | 'text'> & Pick<ApiResult, 'headers'>;

/**
 * Fails for JSON that breaks off: where the connection did so, a phone calls the half of an answer the whole. And for a
 * page under a status that means success: it comes from a Wi-Fi that wants a login, and the server has heard nothing.
 */
export async function normalizeFetchResponse(response: Answered): Promise<ApiResult> {
  const { status, headers } = response;
  const text = await response.text();
  const data = parseBody(text);
  const isUnread = text !== '' && data === text;
  if (status >= 200 && status < 300 && isPage(data)) throw new Error('a page instead of an answer');
  if (isUnread && /\bjson\b/i.test(headers.get('content-type') ?? '')) throw new Error('broken off');
  return toApiResult({ status, headers, data });
}

import { messageOf } from '@/core/values/messageOf';
import type { ApiPath } from '@/core/wire/payload';
import { sendFiles } from '@/platform/sendFiles';
import { type ApiResult, toApiError } from './answer';
import { failWith, sendWithRefresh } from './refresh';
import { apiAddress, bearer, fetchWithTimeout, type Send, type TimeLimit } from './request';

/** The type with its boundary is left to the platform, which writes the form. */
export const postForm = (
  path: string,
  form: FormData,
  token: string,
  timeoutMs: number,
  send?: Send,
  signal?: AbortSignal,
): Promise<ApiResult> =>
  fetchWithTimeout(apiAddress(path), { method: 'POST', headers: bearer(token), body: form, signal }, timeoutMs, send);

interface UploadOptions extends TimeLimit {
  /** Ends it before its time, as the member wants. */
  signal?: AbortSignal;
}

/** Sends files. A form is never sent again by itself: the server may have kept it before the connection broke. */
export async function APIfetchMedia(
  path: ApiPath,
  form: FormData,
  { timeoutMs = 120_000, signal }: UploadOptions = {},
): Promise<ApiResult> {
  try {
    const answer = await sendWithRefresh(
      (used) => postForm(path, form, used, timeoutMs, sendFiles, signal),
      failWith('unauthorized_after_refresh'),
    );
    return answer;
  } catch (error) {
    console.log('[APIfetchMedia] fetch error', { path, message: messageOf(error) });
    throw toApiError(error, 'api_fetch_media_failed');
  }
}

import type { ApiResult } from '@/core/http/answer';
import { gotNoAnswer } from '@/core/http/request';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

const TOO_MANY_REQUESTS = 429;

/** A gateway, an overloaded server and the login page of a Wi-Fi say nothing of the pictures. */
function isAboutMedia({ status, data }: ApiResult): boolean {
  if (status === TOO_MANY_REQUESTS || status > httpStatusCode.SERVERERROR) return false;
  // Some servers tell a failed job by this status: it has a code then.
  if (status === httpStatusCode.SERVERERROR) return readText(data, 'code') !== '';
  return status >= httpStatusCode.BADREQUEST || (isRow(data) && typeof data.ok === 'boolean');
}

/** What the media server answers; null where it wasn't heard, and goes on with its work all the same. */
export async function heard<Answer>(asking: Promise<ApiResult<Answer>>): Promise<ApiResult<Answer> | null> {
  try {
    const answer = await asking;
    return isAboutMedia(answer) ? answer : null;
  } catch (error) {
    if (gotNoAnswer(error)) return null;
    throw error;
  }
}

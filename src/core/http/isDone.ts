import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';

export type Answer = Pick<ApiResult, 'status' | 'data'>;

/**
 * The server confirms with a record, or with the status alone and nothing or "OK" beneath it. Any other text may be
 * half an answer, or the login page of a Wi-Fi, which answers everything with status 200. Some records refuse under a
 * status that means success.
 */
export const saysYes = (data: unknown): boolean =>
  isRow(data) ? data.ok !== false && data.success !== false : data === '' || data === 'OK';

/** Whether the server did it. */
export const isDone = ({ status, data }: Answer): boolean => status === httpStatusCode.SUCCESS && saysYes(data);

/** Whether the server won't do it. One in trouble hasn't said so, and neither has an answer that can't be read. */
export const isRefused = ({ status, data }: Answer): boolean =>
  status === httpStatusCode.SUCCESS ? isRow(data) && !saysYes(data) : status < httpStatusCode.SERVERERROR;

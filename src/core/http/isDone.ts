import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';

export type Answer = Pick<ApiResult, 'status' | 'data'>;

/**
 * A server says yes with a record, or with the status alone and nothing or "OK" beneath it. A Wi-Fi that wants a login
 * answers everything with its own page, as if all were well, and half an answer is nobody's word. Some records say no
 * under a status that means yes.
 */
export const saysYes = (data: unknown): boolean =>
  isRow(data) ? data.ok !== false && data.success !== false : data === '' || data === 'OK';

/** Whether the server did it. */
export const isDone = ({ status, data }: Answer): boolean => status === httpStatusCode.SUCCESS && saysYes(data);

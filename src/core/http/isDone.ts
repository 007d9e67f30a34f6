import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';

export type Answer = Pick<ApiResult, 'status' | 'data'>;

/**
 * Whether the server did it. It says so with a record: a Wi-Fi that wants a login answers everything with its own page,
 * as if all were well, and half an answer is nobody's word.
 */
export const isDone = ({ status, data }: Answer): boolean => status === httpStatusCode.SUCCESS && isRow(data);

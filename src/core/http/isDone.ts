import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';

export type Answer = Pick<ApiResult, 'status' | 'data'>;

/** A Wi-Fi that wants a login answers everything with its own page, as if all were well. */
export const isForeignPage = (data: unknown): boolean => typeof data === 'string' && data.trimStart().startsWith('<');

/** Whether the server did it. */
export const isDone = ({ status, data }: Answer): boolean => status === httpStatusCode.SUCCESS && !isForeignPage(data);

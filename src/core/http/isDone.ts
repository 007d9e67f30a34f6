import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiResult } from './answer';

export type Answer = Pick<ApiResult, 'status' | 'data'>;

/** Whether the server did it. A Wi-Fi that wants a login answers everything with its own page, as if all were well. */
export const isDone = ({ status, data }: Answer): boolean =>
  status === httpStatusCode.SUCCESS && !(typeof data === 'string' && data.trimStart().startsWith('<'));

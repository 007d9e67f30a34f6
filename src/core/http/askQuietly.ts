import type { AnswerOf, BodyOf } from '@/core/wire/payload';
import type { ApiResult } from './answer';
import { APIfetch, type UnruledPath } from './calls';

/** Asks the server as `APIfetch` does, for callers that tell the member themselves when no answer comes. */
export const askQuietly = <Path extends UnruledPath, Body extends BodyOf<Path>>(
  path: Path,
  body: Body,
  timeoutMs?: number,
): Promise<ApiResult<AnswerOf<Path>>> => APIfetch(path, body, { timeoutMs, silentNetworkAlert: true });

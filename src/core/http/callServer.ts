import type { BodyOf } from '@/core/wire/payload';
import type { Reply } from '@/core/wire/reply';
import { type ReplyOf, RULES, type RuledPath } from '@/core/wire/rules';
import type { ApiResult } from './answer';
import { APIfetch, APIfetchAbort, type FetchOptions } from './calls';
import { APIfetchMedia } from './upload';

export interface AskOptions extends FetchOptions {
  /** Ends it before its time. Such a call tells the member nothing. */
  signal?: AbortSignal | null;
}

function send(path: never, body: object, { signal, ...options }: AskOptions): Promise<ApiResult> {
  if (body instanceof FormData) return APIfetchMedia(path, body, { ...options, signal: signal ?? undefined });
  if (signal !== undefined) return APIfetchAbort(path, body as never, signal, options);
  return APIfetch(path, body as never, options);
}

/**
 * Asks the server as the logged-in member, and answers what its answer means by the rule that stands beside the call's
 * types. Never fails: a lost answer is unknown, and no refusal.
 */
export async function callServer<Path extends RuledPath, Body extends BodyOf<Path>>(
  path: Path,
  body: Body,
  options: AskOptions = {},
): Promise<ReplyOf<Path>> {
  const answer = await send(path as never, body, options).catch(() => null);
  const isTold = !options.silentNetworkAlert && options.signal === undefined && !(body instanceof FormData);
  return (
    answer ? RULES[path](answer) : { is: 'unknown', told: '', lost: isTold ? 'told' : 'untold' }
  ) as ReplyOf<Path>;
}

/** For callers that tell a failure, whatever its kind. Null where the member has read already that no answer came. */
export const wasDone = (reply: Reply<unknown, string>): boolean | null =>
  reply.is === 'unknown' && reply.lost === 'told' ? null : reply.is === 'done';

import type { ApiPath, BodyOf } from '@/core/wire/payload';
import type { Reply } from '@/core/wire/reply';
import { type ReplyOf, RULES, type RuledPath } from '@/core/wire/rules';
import type { ApiResult } from './answer';
import { APIfetch, APIfetchAbort, APIfetchNotAuthorization, APIget, type FetchOptions } from './calls';
import { apiAddress, fetchWithTimeout, gotNoAnswer, type TimeLimit } from './request';
import { APIfetchMedia } from './upload';

export interface AskOptions extends Omit<FetchOptions, 'silentNetworkAlert'> {
  /**
   * Tells the member when no answer comes, for callers who don't say it themselves. Calls that send files or have a
   * `signal` never do.
   */
  tellsLoss?: boolean;
  /** Ends it before its time. */
  signal?: AbortSignal | null;
}

function send(path: ApiPath, body: object, { signal, tellsLoss = false, ...options }: AskOptions): Promise<ApiResult> {
  if (body instanceof FormData) return APIfetchMedia(path, body, { ...options, signal: signal ?? undefined });
  if (signal !== undefined) return APIfetchAbort(path, body, signal, options);
  return APIfetch(path, body, { ...options, silentNetworkAlert: !tellsLoss });
}

const replyTo = <Path extends RuledPath>(path: Path, asked: Promise<ApiResult>, isTold = false) =>
  asked.then<unknown, unknown>(RULES[path], (failure) => ({
    is: 'unknown',
    told: '',
    lost: isTold && gotNoAnswer(failure) ? 'told' : 'untold',
    failure,
  })) as Promise<ReplyOf<Path>>;

/**
 * Asks the server as the logged-in member, and answers what its answer means by the rule that stands beside the call's
 * types. Never fails: a lost answer is unknown, and no refusal.
 */
export const callServer = <Path extends RuledPath, Body extends BodyOf<Path>>(
  path: Path,
  body: Body,
  options: AskOptions = {},
): Promise<ReplyOf<Path>> => {
  const tells = options.tellsLoss && options.signal === undefined && !(body instanceof FormData);
  return replyTo(path, send(path, body, options), tells);
};

interface GuestOptions extends TimeLimit {
  /** Stands behind the address. */
  query?: string;
}

/** Asks what needs no login. Tells the member nothing itself, and never fails. */
export const callAsGuest = <Path extends RuledPath, Body extends BodyOf<Path>>(
  path: Path,
  body: Body,
  { query, ...limit }: GuestOptions = {},
): Promise<ReplyOf<Path>> =>
  replyTo(path, APIfetchNotAuthorization((query ? `${path}?${query}` : path) as Path, body, limit));

/** Reads what the server keeps under an address. Tells the member nothing itself, and never fails. */
export const readFromServer = <Path extends RuledPath>(
  path: Path,
  query: Record<string, string> = {},
  limit: TimeLimit = {},
): Promise<ReplyOf<Path>> => replyTo(path, APIget(path, query, limit));

/** Reads what everybody may see, without saying who asks. Tells nobody anything itself, and never fails. */
export const readAsGuest = <Path extends RuledPath>(
  path: Path,
  query: Record<string, string> = {},
  { timeoutMs, signal }: TimeLimit & { signal?: AbortSignal } = {},
): Promise<ReplyOf<Path>> => {
  const address = `${apiAddress(path)}?${new URLSearchParams(query)}`;
  return replyTo(path, fetchWithTimeout(address, { signal, cache: 'no-store' }, timeoutMs));
};

/** For callers that tell a failure, whatever its kind. Null where the member has read already that no answer came. */
export const wasDone = (reply: Reply<unknown, string>): boolean | null =>
  reply.is === 'unknown' && reply.lost === 'told' ? null : reply.is === 'done';

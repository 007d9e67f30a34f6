import { isPage } from '@/core/http/answer';
import { extractList } from '@/core/http/lists';
import { toldReason } from '@/core/http/toldReason';
import { isRow, type Row, readFlag } from '@/core/values/read';
import { httpStatusCode } from './httpStatusCode';

export interface Answer {
  status: number;
  data: unknown;
}

/**
 * What an answer means to whoever asked. `why` tells refusals apart where their caller has to, and `told` is what the
 * server says to the member; empty where it has no words for them.
 */
export type Reply<Said = null, Why extends string = never> =
  | { is: 'done'; said: Said; told: string }
  | { is: 'refused'; why: Why | 'other'; told: string }
  /** The server may have done it or not. `lost` where nothing came back, which the member may have been told. */
  | { is: 'unknown'; told: string; lost?: 'told' | 'untold' };

export type Rule<Said = unknown, Why extends string = string> = (answer: Answer) => Reply<Said, Why>;

/** One rule for each call of a family: a call without one doesn't compile. */
export type RulesOf<Calls> = { [Path in keyof Calls]: Rule };

/** A record may refuse under a status that means success. */
export const saysNo = (data: unknown): boolean => isRow(data) && (data.ok === false || data.success === false);

/** The session, the traffic or the server itself is in trouble: nothing is said of what was asked. */
const SAY_NOTHING: number[] = [401, 408, 425, 429];

/** Only the status is read. `refusals` names those that the caller tells apart. */
export const byStatus =
  <Why extends string = never>(refusals: Record<number, Why> = {}): Rule<null, NoInfer<Why>> =>
  ({ status, data }) => {
    const told = toldReason(data);
    const why = refusals[status];
    if (why) return { is: 'refused', why, told };
    if (status === httpStatusCode.SUCCESS && !saysNo(data)) return { is: 'done', said: null, told };
    // Another kind of success than the promised one is no refusal: what it paid would be asked for again.
    const mayBeDone = status < httpStatusCode.BADREQUEST && !saysNo(data);
    const saysNothing = status >= httpStatusCode.SERVERERROR || SAY_NOTHING.includes(status) || isPage(data);
    return mayBeDone || saysNothing ? { is: 'unknown', told } : { is: 'refused', why: 'other', told };
  };

/** Something is read under status 200. `read` says what it means that a field is missing. */
export const says =
  <Said, Why extends string = never>(
    read: (data: Row) => Said,
    refusals?: Record<number, Why>,
  ): Rule<Said, NoInfer<Why>> =>
  (answer) => {
    const reply = byStatus(refusals)(answer);
    return reply.is === 'done' ? { ...reply, said: read(isRow(answer.data) ? answer.data : {}) } : reply;
  };

/** For calls that may be answered by any status of success, such as 201. */
export const anySuccess = (answer: Answer): Answer =>
  answer.status >= httpStatusCode.SUCCESS && answer.status < 300
    ? { ...answer, status: httpStatusCode.SUCCESS }
    : answer;

/** The record has to say yes itself, in the named field. Where it doesn't, nothing is said. */
export const affirms =
  <Why extends string = never>(
    field: 'ok' | 'readbackVerified',
    refusals?: Record<number, Why>,
  ): Rule<Row, NoInfer<Why>> =>
  (answer) => {
    const reply = says((record) => record, refusals)(anySuccess(answer));
    return reply.is === 'done' && !readFlag(reply.said, field) ? { is: 'unknown', told: reply.told } : reply;
  };

/** A list of records; none where the server names none, or doesn't know the call. Any other status says nothing of it. */
export const lists =
  <Listed extends object>(name: string): Rule<Listed[], never> =>
  (answer) => {
    const reply = byStatus()(answer);
    const isTold = reply.is === 'done' || answer.status === httpStatusCode.NOTFOUND;
    const { told } = reply;
    if (!isTold) return { is: 'unknown', told };
    return { is: 'done', told, said: (extractList(answer.data, [name]) ?? []).filter(isRow) as Listed[] };
  };

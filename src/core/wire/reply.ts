import { isPage } from '@/core/http/answer';
import { extractList } from '@/core/http/lists';
import { toldReason } from '@/core/http/toldReason';
import { isRow, type Row, readFlag, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from './httpStatusCode';

export interface Answer {
  status: number;
  data: unknown;
  headers?: Pick<Headers, 'get'>;
}

/**
 * What an answer means to whoever asked. `why` tells refusals apart where their caller has to, and `told` is what the
 * server says to the member; empty where it has no words for them.
 */
export type Reply<Said = null, Why extends string = never> =
  | { is: 'done'; said: Said; told: string }
  | { is: 'refused'; why: Why | 'other'; told: string }
  /**
   * The server may have done it or not. `lost` where nothing came back, which the member may have been told; `failure` is
   * how the call ended then.
   */
  | { is: 'unknown'; told: string; lost?: 'told' | 'untold'; failure?: unknown };

export type Rule<Said = unknown, Why extends string = string> = (answer: Answer) => Reply<Said, Why>;

/** One rule for each call of a family: a call without one doesn't compile. */
export type RulesOf<Calls> = { [Path in keyof Calls]: Rule };

const NO = /^(?:0|false|no?)$/i;

/** A record may refuse under a status that means success. */
export const saysNo = (data: unknown): boolean =>
  isRow(data) && [data.ok, data.success].some((word) => NO.test(textOf(word)));

/** The session, the traffic or the server itself is in trouble: nothing is said of what was asked. */
const SAY_NOTHING: number[] = [401, 408, 425, 429];

/** How servers refuse a call that they don't offer. */
export const NOT_OFFERED: number[] = [404, 405, 501];

/** What they say of it then, in a page, a text or a record. A bare 404 speaks of what was asked. */
const NO_SUCH_CALL = /\bcannot (?:get|post)\b|\b(?:route|endpoint|404 page).*not.found\b/i;

const isCallMissing = ({ status, data }: Answer): boolean =>
  NOT_OFFERED.includes(status) &&
  [textOf(data), readText(data, 'message'), readText(data, 'code')].some((words) => NO_SUCH_CALL.test(words));

/** The refusals that a caller tells apart, by their status. */
export interface Refusals<Why extends string> {
  [status: number]: Why;
  /** For a server without the call. A plain 404 counts as that where it has no name of its own. */
  notOffered?: Why;
}

/** The named refusal, if the answer is one: whoever stands before the server knows nothing of what was asked. */
function refusalIn<Why extends string>(answer: Answer, refusals: Refusals<Why>): Why | undefined {
  const { status, data } = answer;
  if (isCallMissing(answer)) return refusals.notOffered;
  if (isPage(data)) return undefined;
  return refusals[status] ?? (NOT_OFFERED.includes(status) ? refusals.notOffered : undefined);
}

/** Only the status is read. */
export const byStatus =
  <Why extends string = never>(refusals: Refusals<Why> = {}): Rule<null, NoInfer<Why>> =>
  (answer) => {
    const { status, data } = answer;
    const told = toldReason(data);
    const why = refusalIn(answer, refusals);
    if (why) return { is: 'refused', why, told };
    if (status === httpStatusCode.SUCCESS && !saysNo(data)) return { is: 'done', said: null, told };
    // Another kind of success than the promised one is no refusal: what it paid would be asked for again.
    const mayBeDone = status < httpStatusCode.BADREQUEST && !saysNo(data);
    const isInTrouble = status >= httpStatusCode.SERVERERROR || SAY_NOTHING.includes(status);
    const saysNothing = isInTrouble || isPage(data) || isCallMissing(answer);
    return mayBeDone || saysNothing ? { is: 'unknown', told } : { is: 'refused', why: 'other', told };
  };

/** What `read` finds is said. Where it finds nothing at all, the answer isn't what was asked for, and says nothing. */
const reads =
  <Said, Why extends string = never>(
    read: (data: unknown) => Said | undefined,
    refusals?: Refusals<Why>,
  ): Rule<Said, NoInfer<Why>> =>
  (answer) => {
    const reply = byStatus(refusals)(answer);
    if (reply.is !== 'done') return reply;
    const said = read(answer.data);
    return said === undefined ? { is: 'unknown', told: reply.told } : { ...reply, said };
  };

/** Something is read under status 200. `read` says what a missing field means; undefined where none may be missing. */
export const says = <Said, Why extends string = never>(
  read: (data: Row) => Said | undefined,
  refusals?: Refusals<Why>,
): Rule<Said, NoInfer<Why>> => reads((data) => read(isRow(data) ? data : {}), refusals);

/** For calls that may be answered by any status of success, such as 201. */
export const anySuccess = (answer: Answer): Answer =>
  answer.status >= httpStatusCode.SUCCESS && answer.status < 300
    ? { ...answer, status: httpStatusCode.SUCCESS }
    : answer;

/** For calls that ask something: a record that `isAnswer` has answered, also under 404, and the no beside it is its answer. */
export const answersWhere =
  <Said, Why extends string>(isAnswer: (data: Row) => boolean, rule: Rule<Said, Why>): Rule<Said, Why> =>
  (answer) => {
    const { status, data } = answer;
    const mayAnswer = status === httpStatusCode.SUCCESS || status === httpStatusCode.NOTFOUND;
    if (!mayAnswer || !isRow(data) || !isAnswer(data)) return rule(answer);
    const { ok, success, ...said } = data;
    return rule({ ...answer, status: httpStatusCode.SUCCESS, data: said });
  };

/** The same, where the answer stands in one of these fields. */
export const answersIn = <Said, Why extends string>(fields: string[], rule: Rule<Said, Why>): Rule<Said, Why> =>
  answersWhere((data) => fields.some((field) => data[field] != null), rule);

/** The record has to say yes itself, in the named field. Where it doesn't, nothing is said. */
export const affirms =
  <Why extends string = never>(field: 'ok' | 'readbackVerified', refusals?: Refusals<Why>): Rule<Row, NoInfer<Why>> =>
  (answer) =>
    says((record) => (readFlag(record, field) ? record : undefined), refusals)(anySuccess(answer));

/** Null where there is no list, and undefined for one in which nothing can be read: that isn't an empty one. */
function rowsIn<Listed extends object>(data: unknown, names: string[]): (Listed & Row)[] | null | undefined {
  const list = extractList(data, names);
  const rows = list && (list.filter(isRow) as (Listed & Row)[]);
  return list?.length && !rows?.length ? undefined : rows;
}

/** A list of records, which is left out where it would be empty. "none": the server has none, or doesn't know the call. */
export const lists =
  <Listed extends object>(...names: string[]): Rule<(Listed & Row)[], 'none'> =>
  (answer) =>
    reads(
      (data) => {
        const rows = rowsIn<Listed>(data, names);
        return rows === null ? [] : rows;
      },
      { notOffered: 'none' },
    )(anySuccess(answer));

/** A list of records. An answer without it says nothing. */
export const mustList = <Listed extends object>(...names: string[]): Rule<(Listed & Row)[], never> =>
  reads((data) => rowsIn<Listed>(data, names) ?? undefined);

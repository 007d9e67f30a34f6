import { askQuietly } from '@/core/http/askQuietly';
import { type Answer, isDone } from '@/core/http/isDone';
import { whileOpen } from '@/core/http/session';
import { toldReason } from '@/core/http/toldReason';
import { newId } from '@/core/newId';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSWithdraw } from '@/core/wire/rest/points';
import { isMadeBetween, loadPayoutRecord, type PayoutRecord } from './payoutRecord';

type Outcome =
  | { made: true }
  | { made: false; message: string }
  /** The server may have made the withdrawal or not. */
  | { made: 'unknown' };

const TRY_LATER: Outcome = { made: false, message: '잠시 후 다시 시도해주세요.' };

/** A server may still be at work on a withdrawal after the phone has given up waiting for it. */
const AT_WORK_MS = 60_000;

/** A withdrawal that the member has confirmed and nobody has answered yet. */
export interface OpenWithdrawal extends CSWithdraw {
  sentAt: number;
  before: PayoutRecord;
}

const storageKey = () => ownKey('quillora:unanswered-withdrawal');

/** The one that is open, also from before a restart. */
export async function loadUnanswered(): Promise<OpenWithdrawal | null> {
  const stored = await loadJson(storageKey()).catch(() => null);
  const isWhole = isRow(stored) && Number.isInteger(stored.point) && isRow(stored.before);
  return isWhole ? (stored as object as OpenWithdrawal) : null;
}

/** It is kept on the phone until there is a yes or a no, so that no other one is made in its place. */
async function send(withdrawal: OpenWithdrawal): Promise<Outcome> {
  const key = storageKey();
  const isKept = await whileOpen(saveJson(key, withdrawal)).then(
    () => true,
    () => false,
  );
  if (!isKept) return TRY_LATER;
  const { point, requestId } = withdrawal;
  const answer = await askQuietly('withdrawPoint', { point, requestId }).catch(() => null);
  const outcome: Outcome = answer ? outcomeOf(answer) : { made: 'unknown' };
  if (outcome.made !== 'unknown') await removeItem(key);
  return outcome;
}

export async function sendWithdrawal(point: number): Promise<Outcome> {
  const before = await loadPayoutRecord(point);
  if (!before) return TRY_LATER;
  const withdrawal = { point, requestId: newId('withdrawal'), sentAt: Date.now(), before };
  const outcome = await send(withdrawal);
  return outcome.made === 'unknown' ? settleWithdrawal(withdrawal) : outcome;
}

/**
 * Finds out what became of a withdrawal. Not every server knows one by its id when it comes again, so it is only sent
 * again when the server has had time enough and still has none on record.
 */
export async function settleWithdrawal(withdrawal: OpenWithdrawal): Promise<Outcome> {
  const { point, before, sentAt } = withdrawal;
  const key = storageKey();
  const now = await loadPayoutRecord(point);
  if (!now) return { made: 'unknown' };
  if (isMadeBetween(before, now, point)) {
    await removeItem(key);
    return { made: true };
  }
  // The phone's clock may have been set back meanwhile.
  if (Math.abs(Date.now() - sentAt) < AT_WORK_MS) return { made: 'unknown' };
  return send({ ...withdrawal, sentAt: Date.now(), before: now });
}

/**
 * A server in trouble says "no" only in words for members. What a crash or a gateway writes doesn't know what became of
 * the withdrawal.
 */
export function outcomeOf(answer: Answer): Outcome {
  const { status, data } = answer;
  const message = toldReason(data);
  if (isDone(answer)) return { made: true };
  if (status === httpStatusCode.FORBIDDEN) return { made: false, message: '자신의 포인트를 확인해주세요.' };
  if (status === httpStatusCode.SERVERERROR && message) return { made: false, message };
  const isRefusal =
    (status === httpStatusCode.SUCCESS && isRow(data)) ||
    (status >= 400 && status < 500 && status !== httpStatusCode.UNAUTHORIZED && status !== 408);
  return isRefusal ? TRY_LATER : { made: 'unknown' };
}

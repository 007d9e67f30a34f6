import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import { newId } from '@/core/newId';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { isRow } from '@/core/values/read';
import type { CSWithdraw } from '@/core/wire/rest/points';
import { isAnotherMade, isMadeBetween, loadPayoutRecord, type PayoutRecord } from './payoutRecord';

type Outcome =
  | { made: true }
  | { made: false; message: string }
  /** Another tab or phone has made one since the member agreed to this one, which wasn't sent. */
  | { made: 'elsewhere' }
  /** The server may have made the withdrawal or not. */
  | { made: 'unknown' }
  /** The same, for good: the member may ask for another one. */
  | { made: 'untold' };

const TRY_LATER: Outcome = { made: false, message: '잠시 후 다시 시도해주세요.' };

/** A server may still be at work on a withdrawal after the phone has given up waiting for it. */
const AT_WORK_MS = 60_000;

/** No withdrawal is asked after for longer, or keeps others from being made. */
const MOST_MS = 60 * 60_000;

/** The phone's clock may have been set back meanwhile. */
const since = (time: number) => Math.abs(Date.now() - time);

/** A withdrawal that the member has confirmed and nobody has answered yet. */
export interface OpenWithdrawal extends CSWithdraw {
  confirmedAt: number;
  /** For the last time. */
  sentAt: number;
  before: PayoutRecord;
}

const storageKey = () => ownKey('quillora:unanswered-withdrawal');

/** The one that is open, also from before a restart. */
export async function loadUnanswered(): Promise<OpenWithdrawal | null> {
  const stored = await loadJson(storageKey()).catch(() => null);
  const isWhole = isRow(stored) && Number.isInteger(stored.point) && isRow(stored.before);
  return isWhole ? ({ confirmedAt: stored.sentAt, ...stored } as object as OpenWithdrawal) : null;
}

/** Whether the server's record shows it by now; null where that can't tell, or isn't told. */
async function isOnRecord({ point, before }: OpenWithdrawal): Promise<boolean | null> {
  const now = await loadPayoutRecord(point);
  return now && isMadeBetween(before, now, point);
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
  const reply = await callServer('withdrawPoint', { point, requestId });
  if (reply.is === 'unknown') return { made: 'unknown' };
  const isMade = reply.is === 'done' || (reply.why === 'failed' && (await isOnRecord(withdrawal)));
  if (isMade === null) return { made: 'unknown' };
  await removeItem(key);
  if (isMade) return { made: true };
  if (reply.why === 'balance') return { made: false, message: '자신의 포인트를 확인해주세요.' };
  return reply.why === 'failed' && reply.told ? { made: false, message: reply.told } : TRY_LATER;
}

/** `asked` is what the server told when the member was asked. */
export async function sendWithdrawal(point: number, asked: PayoutRecord | null): Promise<Outcome> {
  const before = await loadPayoutRecord(point);
  if (!before || !asked) return TRY_LATER;
  if (isAnotherMade(asked, before, point)) return { made: 'elsewhere' };
  const now = Date.now();
  const withdrawal = { point, requestId: newId('withdrawal'), confirmedAt: now, sentAt: now, before };
  const outcome = await send(withdrawal);
  return outcome.made === 'unknown' ? settleWithdrawal(withdrawal) : outcome;
}

/**
 * Finds out what became of a withdrawal. Not every server knows one by its id when it comes again, so it is only sent
 * again when the server has had time enough and still has none on record. Another tab may have settled it already, or
 * sent it again.
 */
export async function settleWithdrawal(asked: OpenWithdrawal): Promise<Outcome> {
  const stored = await loadUnanswered();
  const isOpen = stored?.requestId === asked.requestId;
  const withdrawal = isOpen ? stored : asked;
  const { point, before, confirmedAt, sentAt } = withdrawal;
  const key = storageKey();
  const now = await loadPayoutRecord(point);
  if (!now) return { made: 'unknown' };
  const isMade = isMadeBetween(before, now, point);
  const isOver = since(confirmedAt) > MOST_MS;
  if (isMade === null && !isOver) return { made: 'unknown' };
  if (isMade === false && isOpen) {
    if (since(sentAt) < AT_WORK_MS) return { made: 'unknown' };
    if (!isOver) return send({ ...withdrawal, sentAt: Date.now(), before: now });
  }
  if (isOpen) await removeItem(key);
  if (isMade === null) return { made: 'untold' };
  return isMade ? { made: true } : TRY_LATER;
}

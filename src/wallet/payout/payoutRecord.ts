import { numberOf } from '@/core/values/read';
import { loadWithdrawLog } from '../ledger/loadLedger';
import { loadPointBalance } from '../pointBalance';

/** What the server tells of a member's points and of what was paid out of them. */
export interface PayoutRecord {
  balance: number;
  /** Null where the server lists none, which isn't the same as none. */
  withdrawals: number | null;
  /** Those of the amount in question. */
  ofThisAmount: number;
}

/** Null unless the server has told the balance: that is enough to pay out points, and mostly to know whether it was done. */
export async function loadPayoutRecord(point: number): Promise<PayoutRecord | null> {
  const [balance, rows] = await Promise.all([
    loadPointBalance(),
    loadWithdrawLog({ timeoutMs: 10_000 }).catch(() => null),
  ]);
  const ofThisAmount = rows?.filter((row) => numberOf(row.point) === point).length ?? 0;
  return balance === null ? null : { balance, withdrawals: rows?.length ?? null, ofThisAmount };
}

/** Whether any has been made since the member was asked about one of these points. */
export const isAnotherMade = (asked: PayoutRecord, now: PayoutRecord, point: number): boolean =>
  (asked.withdrawals !== null && now.withdrawals !== null && now.withdrawals > asked.withdrawals) ||
  isMadeBetween(asked, now, point) === true;

/** Whether a withdrawal was made between two records; null where they can't tell. */
export function isMadeBetween(before: PayoutRecord, now: PayoutRecord, point: number): boolean | null {
  const isGone = now.balance <= before.balance - point;
  // A list that has become shorter isn't the one from before.
  if (now.withdrawals !== null && now.withdrawals < (before.withdrawals ?? 0)) return null;
  // Servers leave out a list, or send an empty one, for other reasons than that nothing was paid out.
  if (before.withdrawals === null || !now.withdrawals) {
    if (isGone || (now.balance < before.balance && now.ofThisAmount > 0)) return true;
    // Points that were earned meanwhile may hide those that were paid out.
    return now.balance === before.balance ? false : null;
  }
  // The points can be gone before the list tells where they went.
  return now.ofThisAmount > before.ofThisAmount || (now.withdrawals === before.withdrawals && isGone);
}

import { numberOf } from '@/core/values/read';
import { loadWithdrawLog } from '../ledger/loadLedger';
import { loadPointBalance } from '../pointBalance';

/** What the server tells of a member's points and of what was paid out of them. */
export interface PayoutRecord {
  balance: number;
  withdrawals: number;
  /** Those of the amount in question. */
  ofThisAmount: number;
}

/** Null unless the server has told both. */
export async function loadPayoutRecord(point: number): Promise<PayoutRecord | null> {
  try {
    const [{ balance }, rows] = await Promise.all([loadPointBalance(), loadWithdrawLog({ timeoutMs: 10_000 })]);
    const ofThisAmount = rows.filter((row) => numberOf(row.point) === point).length;
    return balance === null ? null : { balance, withdrawals: rows.length, ofThisAmount };
  } catch {
    return null;
  }
}

/** Whether a withdrawal was made between two records. The points can be gone before the list tells where they went. */
export const isMadeBetween = (before: PayoutRecord, now: PayoutRecord, point: number): boolean =>
  now.ofThisAmount > before.ofThisAmount ||
  (now.withdrawals === before.withdrawals && now.balance <= before.balance - point);

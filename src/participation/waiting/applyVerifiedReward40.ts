import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { numberOf } from '@/core/values/read';

export const REWARD40_AMOUNT = EVENT_REWARD_INFO.USER_GET_POINT;

/** What the server's ledger says of the 40 points. */
export interface VerifiedReward40 {
  ok?: unknown;
  ledgerConfirmed?: unknown;
  /** They had been paid before. */
  duplicate?: unknown;
  balance?: unknown;
}

/** The member's balance after the 40 points; only what the ledger confirms is added. */
export function applyVerifiedReward40(balance: unknown, result?: VerifiedReward40 | null) {
  const before = numberOf(balance) ?? 0;
  if (result?.duplicate === true) return { state: 'duplicate', balance: before, delta: 0 } as const;
  if (result?.ok !== true || result.ledgerConfirmed !== true) {
    return { state: 'failed', balance: before, delta: 0 } as const;
  }
  const after = typeof result.balance === 'number' ? numberOf(result.balance) : null;
  return { state: 'rewarded', balance: after ?? before + REWARD40_AMOUNT, delta: REWARD40_AMOUNT } as const;
}

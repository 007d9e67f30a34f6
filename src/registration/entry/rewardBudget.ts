import type { AdvertiserRewardStatus } from '@/advertiser/loadRewardStatus';
import { MIN_EVENT_AMOUNT } from '@/core/constants/adPackages';

/** Whether the advertiser can't pay for another event. What the server didn't tell isn't used up. */
export function isBudgetUsedUp(status: AdvertiserRewardStatus | null): boolean {
  if (!status || status.freeTrialEligible) return false;
  const { adBalance, remainingReward } = status;
  return (adBalance !== null && adBalance < MIN_EVENT_AMOUNT) || (remainingReward !== null && remainingReward <= 0);
}

const STARTED = 5;

/** Whether the first bought participations have just begun to come in. Nothing has when this is the first look. */
export const hasJustStarted = (
  before: number | null,
  { usedReward, starterPurchaseCount }: AdvertiserRewardStatus,
): boolean => before !== null && before < STARTED && (usedReward ?? 0) >= STARTED && starterPurchaseCount > 0;

import { numberOf } from '@/core/values/read';

interface Budget {
  freeTrialEligible?: boolean;
  /** Participations so far; null where nobody told. */
  usedReward?: number | null;
}

/**
 * Whether an advertiser should buy new advertising: the participations that were paid for are used up. A count that
 * nobody told isn't used up, and neither is one that there never was.
 */
export function shouldShowAdSlotRepurchaseModal(
  remaining: unknown,
  { freeTrialEligible = false, usedReward = null }: Budget = {},
): boolean {
  const left = numberOf(remaining);
  return !freeTrialEligible && left !== null && left <= 0 && usedReward !== 0;
}

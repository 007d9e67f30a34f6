import { numberOf } from '@/core/values/read';

/**
 * Whether an advertiser should buy new advertising: the participations that were paid for are used up. A count that
 * nobody told isn't used up.
 */
export function shouldShowAdSlotRepurchaseModal(remaining: unknown, { freeTrialEligible = false } = {}): boolean {
  const left = numberOf(remaining);
  return !freeTrialEligible && left !== null && left <= 0;
}

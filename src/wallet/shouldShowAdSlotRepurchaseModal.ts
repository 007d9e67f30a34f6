/** Whether an advertiser should buy new advertising: the participations that were paid for are used up. */
export function shouldShowAdSlotRepurchaseModal(remaining: unknown, { freeTrialEligible = false } = {}): boolean {
  return !freeTrialEligible && Number(remaining ?? 0) <= 0;
}

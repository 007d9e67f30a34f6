import { MIN_EVENT_AMOUNT } from '@/core/constants/adPackages';
import type { AdvertiserRewardStatus } from './loadRewardStatus';

// What the server didn't tell isn't used up.

/** Whether the server has told nothing of the money at all: that is no advice to buy anything. */
export const isUntold = (status: AdvertiserRewardStatus): boolean =>
  !status.freeTrialEligible &&
  [status.adBalance, status.remainingReward, status.usedReward, status.totalPayment].every((figure) => figure === null);

/** Whether the balance is too small to register an event with. */
export const isShortOfCash = ({ freeTrialEligible, adBalance }: AdvertiserRewardStatus): boolean =>
  !freeTrialEligible && adBalance !== null && adBalance < MIN_EVENT_AMOUNT;

/** Whether all participations that were paid for have been taken. */
export const isTakenUp = ({ freeTrialEligible, remainingReward }: AdvertiserRewardStatus): boolean =>
  !freeTrialEligible && remainingReward !== null && remainingReward <= 0;

/** Whether the advertiser can't pay for another event. */
export const isBudgetUsedUp = (status: AdvertiserRewardStatus | null): boolean =>
  status !== null && (isShortOfCash(status) || isTakenUp(status));

const STARTED = 5;

/** Whether the first bought participations have just begun to come in. Nothing has when this is the first look. */
export const hasJustStarted = (
  before: number | null,
  { usedReward, starterPurchaseCount }: AdvertiserRewardStatus,
): boolean => before !== null && before < STARTED && (usedReward ?? 0) >= STARTED && starterPurchaseCount > 0;

import { type Row, readNumber } from '@/core/values/read';
import { MIN_EVENT_AMOUNT } from './precheck';

/** Whether the advertiser can't pay for another event. What the server didn't tell isn't used up. */
export function isBudgetUsedUp(status: Row | null): boolean {
  if (!status || status.freeTrialEligible === true) return false;
  const balance = readNumber(status, 'adBalance', 'balance');
  const remaining = readNumber(status, 'remainingReward');
  return (balance !== null && balance < MIN_EVENT_AMOUNT) || (remaining !== null && remaining <= 0);
}

const STARTED = 5;

export const countParticipations = (status: Row): number => readNumber(status, 'totalParticipation', 'usedReward') ?? 0;

/** Whether the first bought participations have just begun to come in. Nothing has when this is the first look. */
export const hasJustStarted = (before: number | null, status: Row): boolean =>
  before !== null &&
  before < STARTED &&
  countParticipations(status) >= STARTED &&
  (readNumber(status, 'starterPurchaseCount') ?? 0) > 0;

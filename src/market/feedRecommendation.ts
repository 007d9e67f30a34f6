import { readText } from '@/core/values/read';
import { eventIdOf } from '@/event/eventKind';
import { eventEndTime } from '@/event/eventPeriod';
import { parseDiscountPct } from '@/event/eventPrice';
import { hasPointReward, hasRealtimeDiscount, parseDistanceMeters, parsePopularity } from './feedFacts';
import { isMerchantDiscoveryRow } from './merchants/merchantRow';

const DAY = 86_400_000;
const LIVE = /^(run|active|open|live|published|approved)$/i;
const APPROVED = /^(approved|run|active|published)$/i;
const STATES = [
  'rm_state',
  'state',
  'status',
  'event_status',
  'eventStatus',
  'approval_status',
  'approvalStatus',
  'advertiser_status',
  'advertiserStatus',
];

/** A running event that pays at least the usual reward and that no reviewer holds back. */
export function isApprovedRewardEventCard(row: object): boolean {
  const review = readText(row, 'review_status', 'reviewStatus');
  return (
    !isMerchantDiscoveryRow(row) &&
    Boolean(eventIdOf(row)) &&
    STATES.some((state) => LIVE.test(readText(row, state))) &&
    (!review || APPROVED.test(review)) &&
    hasPointReward(row)
  );
}

/** Events that end within the week press more the nearer their end comes. */
function deadlineScore(row: object): number {
  const days = ((eventEndTime(row) ?? 0) - Date.now()) / DAY;
  if (days <= 0) return 0;
  return days <= 7 ? Math.max(0, 30 - 3 * days) : 5;
}

/** 100 on the spot, nothing from ten kilometres on. */
const distanceScore = (row: object) => Math.max(0, 100 - (parseDistanceMeters(row) ?? Number.POSITIVE_INFINITY) / 100);

export const recommendScore = (row: object): number =>
  (isApprovedRewardEventCard(row) ? 10_000 : 0) +
  distanceScore(row) +
  1.5 * parseDiscountPct(row) +
  (hasPointReward(row) ? 40 : 0) +
  (hasRealtimeDiscount(row) ? 25 : 0) +
  deadlineScore(row) +
  parsePopularity(row) / 10;

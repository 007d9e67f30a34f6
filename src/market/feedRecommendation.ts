import type { FeedFacts } from './feedFacts';

const DAY = 86_400_000;

/** Events that end within the week press more the nearer their end comes. */
function deadlineScore({ endsAt }: FeedFacts): number {
  const days = ((endsAt ?? 0) - Date.now()) / DAY;
  if (days <= 0) return 0;
  return days <= 7 ? Math.max(0, 30 - 3 * days) : 5;
}

/** 100 on the spot, nothing from ten kilometres on. */
const distanceScore = ({ distanceMeters }: FeedFacts) =>
  Math.max(0, 100 - (distanceMeters ?? Number.POSITIVE_INFINITY) / 100);

export const recommendScore = (facts: FeedFacts): number =>
  (facts.isApprovedReward ? 10_000 : 0) +
  distanceScore(facts) +
  1.5 * facts.discount +
  (facts.hasPointReward ? 40 : 0) +
  (facts.hasRealtimeDiscount ? 25 : 0) +
  deadlineScore(facts) +
  facts.popularity / 10;

import { thousandsSeparator } from '@/core/values/money';
import { formatDistanceMeters } from '@/location/coordinate';
import type { FeedFacts } from '../feedFacts';

export const formatRewardMarketDistanceLabel = ({ distanceMeters }: FeedFacts): string | null =>
  distanceMeters === null ? null : formatDistanceMeters(distanceMeters);

export const formatRewardMarketDiscountLabel = ({ discount }: FeedFacts): string | null =>
  discount > 0 ? `${discount}% 할인` : null;

export function formatRewardMarketPopularityLabel({ participants, views }: FeedFacts): string | null {
  if (participants > 0) return `🔥 오늘 ${thousandsSeparator(participants)}명 참여`;
  return views > 0 ? `조회 ${thousandsSeparator(views)}` : null;
}

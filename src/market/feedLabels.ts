/*
 * Turns a raw row into short texts for distance, discount and popularity, each null when there is
 * nothing to tell.
 */
import { thousandsSeparator } from '@/core/values/money';
import { readNumber } from '@/core/values/read';
import { parseDiscountPct } from '@/event/eventPrice';
import { formatDistanceMeters } from '@/location/coordinate';
import { parseDistanceMeters } from './feedFacts';

export function formatRewardMarketDistanceLabel(row: object): string | null {
  const metres = parseDistanceMeters(row);
  // Only an unknown distance has no label; 0 metres still gets one.
  return metres === null ? null : formatDistanceMeters(metres);
}

export function formatRewardMarketDiscountLabel(row: object): string | null {
  const discount = parseDiscountPct(row);
  return discount > 0 ? `${discount}% 할인` : null;
}

/**
 * Views speak only when nobody takes part: 3 views without participants give "조회 3", while a
 * single participant hides them.
 */
export function formatRewardMarketPopularityLabel(row: object): string | null {
  const participants = readNumber(row, 'participantCount', 'participants') ?? 0;
  if (participants > 0) return `🔥 오늘 ${thousandsSeparator(participants)}명 참여`;
  const views = readNumber(row, 'viewCount', 'views', 'rm_view_count') ?? 0;
  return views > 0 ? `조회 ${thousandsSeparator(views)}` : null;
}

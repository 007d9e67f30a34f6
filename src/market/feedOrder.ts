import { eventEndTime } from '@/event/eventPeriod';
import { parseDiscountPct } from '@/event/eventPrice';
import { parseDateMs, parseDistanceMeters, parseLocalCurrencyRate, parsePopularity } from './feedFacts';
import { recommendScore } from './feedRecommendation';

export const REWARD_MARKET_SORT_OPTIONS = [
  { key: 'distance', label: '거리순', hint: '가까운 순' },
  { key: 'newest', label: '최신순', hint: '새로 등록된 순' },
  { key: 'discount', label: '할인순', hint: '할인율 높은 순' },
  { key: 'popular', label: '인기순', hint: '많이 본/참여한 순' },
  { key: 'deadline', label: '마감임박순', hint: '곧 끝나는 순' },
  { key: 'localCurrency', label: '지역화폐 혜택순', hint: '지역화폐 혜택 순' },
] as const;

export type RewardMarketSortKey = (typeof REWARD_MARKET_SORT_OPTIONS)[number]['key'];

export const isValidSortKey = (key: unknown): key is RewardMarketSortKey =>
  REWARD_MARKET_SORT_OPTIONS.some((option) => option.key === key);

export const getRewardMarketSortLabel = (key: RewardMarketSortKey): string =>
  REWARD_MARKET_SORT_OPTIONS.find((option) => option.key === key)?.label ?? REWARD_MARKET_SORT_OPTIONS[0].label;

interface Order {
  value(row: object): number | null;
  lowestFirst?: boolean;
}

function timeLeft(row: object): number | null {
  const end = eventEndTime(row);
  return end !== null && end >= Date.now() ? end : null;
}

/** "recommend" is an order of its own that no sheet offers. */
const ORDERS: Record<RewardMarketSortKey | 'recommend', Order> = {
  distance: { value: parseDistanceMeters, lowestFirst: true },
  newest: { value: (row) => parseDateMs(row, 'createdAt', 'updatedAt', 'rm_sdate', 'startDate', 'regDate') },
  discount: { value: parseDiscountPct },
  popular: { value: parsePopularity },
  deadline: { value: timeLeft, lowestFirst: true },
  localCurrency: { value: parseLocalCurrencyRate },
  recommend: { value: recommendScore },
};

/** Rows that lack what is compared come last; equal rows keep their order. */
export function sortRewardMarketFeedItems<Item extends object>(
  rows: readonly Item[],
  key: keyof typeof ORDERS = 'distance',
): Item[] {
  const { value, lowestFirst } = ORDERS[key];
  // Read once per row: reading costs far more than comparing.
  const read = rows.map((row) => ({ row, rank: value(row) }));
  read.sort((a, b) => {
    if (a.rank === null || b.rank === null) return Number(a.rank === null) - Number(b.rank === null);
    return lowestFirst ? a.rank - b.rank : b.rank - a.rank;
  });
  return read.map(({ row }) => row);
}

/*
 * Holds the orders that members can choose and sorts items by them. Each order draws one number or
 * null from an item's facts, and a single comparison serves them all.
 */
import type { FeedFacts } from './feedFacts';
import { recommendScore } from './feedRecommendation';

/**
 * The key type is derived from this list, so a new entry doesn't compile until ORDERS has a rule
 * for it. The first entry also lends its label to a key that isn't found.
 */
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

/**
 * Null means that the fact is missing, whereas 0 is compared like any other number. Without
 * lowestFirst the highest comes first.
 */
interface Order {
  value(facts: FeedFacts): number | null;
  lowestFirst?: boolean;
}

/**
 * An end in the past would be the lowest number and lead the list, so it counts as none.
 */
const timeLeft = ({ endsAt }: FeedFacts) => (endsAt !== null && endsAt >= Date.now() ? endsAt : null);

/** "recommend" is an order of its own that no sheet offers. */
const ORDERS: Record<RewardMarketSortKey | 'recommend', Order> = {
  distance: { value: ({ distanceMeters }) => distanceMeters, lowestFirst: true },
  newest: { value: ({ listedAt }) => listedAt },
  discount: { value: ({ discount }) => discount },
  popular: { value: ({ popularity }) => popularity },
  deadline: { value: timeLeft, lowestFirst: true },
  localCurrency: { value: ({ localCurrencyRate }) => localCurrencyRate },
  recommend: { value: recommendScore },
};

/** What lacks the fact that is compared comes last; equals keep their order. */
export function sortRewardMarketFeedItems<Item extends { facts: FeedFacts }>(
  items: readonly Item[],
  key: keyof typeof ORDERS = 'distance',
): Item[] {
  const { value, lowestFirst } = ORDERS[key];
  // Each rank is taken once, before sorting, so an event that ends meanwhile can't change its rank
  // between two comparisons.
  const ranked = items.map((item) => ({ item, rank: value(item.facts) }));
  ranked.sort((a, b) => {
    // Nulls are settled before the direction is looked at, which keeps them last in both. A null
    // against a number gives 1 - 0, so it moves back; two nulls give 0 and stay as they are.
    if (a.rank === null || b.rank === null) return Number(a.rank === null) - Number(b.rank === null);
    return lowestFirst ? a.rank - b.rank : b.rank - a.rank;
  });
  return ranked.map(({ item }) => item);
}

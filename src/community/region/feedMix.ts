import type { CommonRegionItem, RegionFeedType } from './commonRegionItem';
import { sortRegionFeedRows } from './feedCategories';

/** What the election commission tells shares one part of the feed. */
type FeedBucket = Exclude<RegionFeedType, 'public_representative' | 'public_policy'> | 'nec';

/** How much of the feed each kind gets while there is more than it holds. */
export const DEFAULT_FEED_RATIO: Readonly<Record<FeedBucket, number>> = {
  incentive_event: 35,
  notice: 25,
  local_news: 20,
  local_event: 15,
  nec: 5,
};
export const DEFAULT_FEED_PRIORITY: readonly FeedBucket[] = [
  'incentive_event',
  'notice',
  'local_news',
  'local_event',
  'nec',
];

const bucketOf = ({ type }: CommonRegionItem): FeedBucket =>
  type === 'public_representative' || type === 'public_policy' ? 'nec' : type;

interface Bucket<Item> {
  key: string;
  items: readonly Item[];
}

/** Shares the places out by weight. Each kind that has anything gets one at least, however little it weighs. */
export function allocateQuota<Item>(
  total: number,
  ratio: Readonly<Record<string, number>>,
  buckets: readonly Bucket<Item>[],
): (Bucket<Item> & { count: number })[] {
  const filled = buckets.filter(({ items }) => items.length > 0);
  const weightOf = ({ key }: Bucket<Item>) => Math.max(0, ratio[key] ?? 0);
  const sum = filled.reduce((weight, bucket) => weight + weightOf(bucket), 0) || filled.length;
  const shares = filled.map((bucket) => {
    const exact = (total * (weightOf(bucket) || 1)) / sum;
    return { ...bucket, count: Math.max(1, Math.floor(exact)), fraction: exact - Math.floor(exact) };
  });
  let open = total - shares.reduce((count, share) => count + share.count, 0);

  // The kind that came closest to one more place gets it first, and the one furthest from it gives one up first.
  shares.sort((one, other) => other.fraction - one.fraction);
  for (let turn = 0; open > 0 && shares.length > 0; turn++, open--) {
    const share = shares[turn % shares.length];
    if (share) share.count++;
  }
  shares.sort((one, other) => one.fraction - other.fraction);
  while (open < 0 && shares.some(({ count }) => count > 1)) {
    for (const share of shares) {
      if (open === 0 || share.count === 1) continue;
      share.count--;
      open++;
    }
  }
  return shares.map(({ fraction, ...share }) => share);
}

/**
 * One feed out of all kinds. Where there isn't room for everything, the first of each kind stay. Places that a kind
 * can't fill go to the others, or a member who filters the feed would miss entries that had room.
 */
export function mixRegionCommunicationFeed(items: readonly CommonRegionItem[], limit = 20): CommonRegionItem[] {
  const buckets = DEFAULT_FEED_PRIORITY.map((key) => ({ key, items: items.filter((item) => bucketOf(item) === key) }));
  const chosen = allocateQuota(limit, DEFAULT_FEED_RATIO, buckets).flatMap(({ items, count }) => items.slice(0, count));
  const others = items.filter((item) => !chosen.includes(item)).slice(0, Math.max(0, limit - chosen.length));
  return sortRegionFeedRows([...chosen, ...others]).slice(0, limit);
}

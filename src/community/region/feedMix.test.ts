/*
 * Pins down how places in the feed are shared out among kinds of entries, first through the quota
 * alone and then through the mixed feed.
 */
import type { CommonRegionItem } from './commonRegionItem';
import { allocateQuota, DEFAULT_FEED_RATIO, mixRegionCommunicationFeed } from './feedMix';

/**
 * The expected counts below follow this order.
 */
const KINDS = ['incentive_event', 'notice', 'local_news', 'local_event', 'nec'];

// Kinds without entries give up their places: with only two filled, 20 places split into 15 and 5.
// Each filled kind gets at least one, so 3 places among five kinds yield 5.
test.each<[total: number, kinds: string[], counts: number[]]>([
  [20, KINDS, [7, 5, 4, 3, 1]],
  [10, KINDS, [4, 2, 2, 1, 1]],
  [7, KINDS, [2, 2, 1, 1, 1]],
  [3, KINDS, [1, 1, 1, 1, 1]],
  [20, ['local_event', 'nec'], [15, 5]],
  [10, [], []],
])('%i places are shared out among %j', (total, kinds, counts) => {
  // All five buckets are passed each time; those not named in the row are empty.
  const shares = allocateQuota(
    total,
    DEFAULT_FEED_RATIO,
    KINDS.map((key) => ({ key, items: kinds.includes(key) ? ['something'] : [] })),
  );
  expect(kinds.map((key) => shares.find((share) => share.key === key)?.count)).toEqual(counts);
});

test('a weight that is missing counts as one, and no weights at all as equal ones', () => {
  const buckets = KINDS.map((key) => ({ key, items: ['something'] }));
  expect(allocateQuota(10, {}, buckets).map(({ count }) => count)).toEqual([2, 2, 2, 2, 2]);
});

test('what members can take part in leads, and no kind drives out another', () => {
  // Fills in just the fields this test sets and casts the rest away.
  const item = (type: CommonRegionItem['type'], place: number) =>
    ({ id: `${type} ${place}`, type, office: null, createdAt: place }) as CommonRegionItem;
  // Fifty events compete for five places and get three, since the other two kinds keep one each.
  const many = Array.from({ length: 50 }, (_, place) => item('local_event', place));
  const feed = mixRegionCommunicationFeed([item('public_policy', 1), ...many, item('incentive_event', 1)], 5);
  expect(feed.map(({ type }) => type)).toEqual([
    'incentive_event',
    'local_event',
    'local_event',
    'local_event',
    'public_policy',
  ]);
});

import type { EventId } from '@/core/records/event';
import { mergeRewardMarketDiscoveryFeed, mergeRewardMarketMapRows } from './mergeFeeds';

test('a shop and an event may share a number', () => {
  const rows = mergeRewardMarketMapRows<{ shopId: string } | { rmId: EventId }>(
    [{ shopId: '7' }, { rmId: 7 }],
    [{ rmId: '7' }, { shopId: '7' }, { rmId: 8 }],
  );
  expect(rows).toEqual([{ shopId: '7' }, { rmId: 7 }, { rmId: 8 }]);
});

test('shops follow the first event', () => {
  const shops = Array.from({ length: 40 }, (_, index) => `shop${index}`).map((id) => ({ id }));
  const events = ['first', 'second'].map((id) => ({ id }));
  const ids = mergeRewardMarketDiscoveryFeed(events, shops).map(({ id }) => id);
  expect([ids.length, ids[0], ids[1], ids[31]]).toEqual([32, 'first', 'shop0', 'second']);
});

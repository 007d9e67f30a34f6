/*
 * Checks how a block of live events is chosen and how featured events are split from the rest, on
 * one small list that the tests share. Its rows pass through readEvent first, so the expected ids
 * depend on how that reads dates and kinds as well.
 */
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { splitHomeFeaturedEvents, splitHomeRollingEvents } from './rollingEvents';
import { type LiveEventChoice, selectLiveEvents } from './selectLiveEvents';

const event = (rmId: number, change: object) =>
  readEvent({ rmId, title: `행사 ${rmId}`, brand: '카페 느티', productName: '라떼', ...change });
/**
 * Event 2 gives its approval in seconds and the second event 3 gives the same moment in
 * milliseconds. Unless seconds are recognised, 2 would fall to 1970 and behind 4. The repeated 3
 * shows what becomes of duplicates.
 */
const events = [
  event(1, { rm_event_kind: 'community', communityType: 'company', brand: '정자 상인회' }),
  event(2, { approvedAt: 1_700_000_000 }),
  event(3, { approvedAt: '2024-01-01' }),
  event(4, { period: '2023-01-01 ~ 2023-02-01', brand: 'Cafe' }),
  event(5, {}),
  event(3, { approvedAt: 1_700_000_000_000 }),
];
const ids = (list: readonly EventPageModel[]) => list.map(({ rmId }) => rmId);

// The limit of 2 counts only what the choice leaves: without the community event 1, the first two
// are 2 and 3. In the search, the unknown category leaves nothing out. With featuredOnly but no
// business named, nothing matches, so the list is empty.
test.each<[string, Omit<LiveEventChoice, 'limit'>, number[]]>([
  ['rewards only', { rewardOnly: true }, [2, 3]],
  ['events of this place', { filterRows: ({ rmId }) => Number(rmId) > 3 }, [4, 5]],
  ['another order', { order: (found) => [...found].reverse() }, [3, 5]],
  ['a search', { query: ' CAFE', category: '새로운 발견' }, [4]],
  ['companies', { category: '회사·제품' }, [1]],
  ['life', { category: '생활·행사' }, [2, 3]],
  ['one business first', { featuredBrand: 'cafe ' }, [4, 1]],
  ['one business only', { featuredBrand: '정자상인회', featuredOnly: true }, [1]],
  ['no business only', { featuredOnly: true }, []],
  ['all but the featured event', { homePlacement: 'remaining' }, [1, 2]],
])('%s: what is left out takes no place', (_name, choice, shown) =>
  expect(ids(selectLiveEvents(events, { ...choice, limit: 2 }).events)).toEqual(shown),
);

// An empty list never counts as empty "here": that takes at least one event before the place is
// looked at.
test('a section knows whether nothing is on, or only nothing here', () => {
  const nowhere = { limit: 3, filterRows: () => false };
  expect(selectLiveEvents(events, nowhere)).toMatchObject({ isEmpty: true, isEmptyHere: true });
  expect(selectLiveEvents([], nowhere)).toMatchObject({ isEmpty: true, isEmptyHere: false });
});

// Of five different events, position -1 becomes 4, the last one, and two cards from there wrap
// round to the first. Position 6 becomes 1.
test('the newest event stands out, and the position runs round in both directions', () => {
  const at = (position: number, cards?: number) => {
    const { featured, remaining, ...place } = splitHomeRollingEvents(events, position, cards);
    return [ids(featured), ids(remaining), place];
  };
  expect(at(0)).toEqual([[3], [2, 4, 1, 5], { position: 0, count: 5 }]);
  expect(at(-1)).toEqual([[5], [3, 2, 4, 1], { position: 4, count: 5 }]);
  expect(at(-1, 2)).toEqual([[5, 3], [2, 4, 1], { position: 4, count: 5 }]);
  expect(at(6)).toEqual(at(1));
  expect(splitHomeRollingEvents([])).toEqual({ featured: [], remaining: [], position: 0, count: 0 });
});

// Spaces in the business name don't count. What remains is told apart by rmId, so both rows of
// event 3 go. When no event matches, the same array comes back, hence toBe.
test('the newest event of one business can be set apart', () => {
  const { featured, remaining } = splitHomeFeaturedEvents(events, '카페느티');
  expect([ids(featured), ids(remaining)]).toEqual([[3], [1, 2, 4, 5]]);
  expect(splitHomeFeaturedEvents(events).remaining).toBe(events);
});

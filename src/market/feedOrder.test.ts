/*
 * Checks the path from raw rows through readFeedFacts to their order and recommendation score, and
 * how the chosen order is stored. The clock stands still because deadlines and scores are measured
 * from now.
 */
import { readAtom } from '@/core/atoms/store';
import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { readFeedFacts } from './feedFacts';
import { sortRewardMarketFeedItems } from './feedOrder';
import { recommendScore } from './feedRecommendation';
import { chooseSortKey, sortKeyState } from './sortChoice';

// The last evening of the first row's event.
beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-10T20:00:00+09:00'), doNotFake: ['nextTick'] }));
afterEach(() => jest.useRealTimers());

/**
 * The distances read as a 1500, c 350 and d 900 metres, while b and e have none and so come last
 * by distance. For the local currency, e names no percentage and gets the usual 10, ahead of the 5
 * of c.
 */
const rows = [
  { id: 'a', distanceText: '1.5km', rm_edate: '2025-03-10', views: 3, rm_sdate: '2025-03-01' },
  { id: 'b', rm_origin_price: 10000 },
  { id: 'c', distance: '350', rm_edate: '2025-03-09', createdAt: '2025-03-05', localCurrencyRate: 5 },
  {
    id: 'd',
    distanceKm: 0.9,
    rm_edate: '2025-04-01',
    rm_origin_price: 10000,
    rm_sale_price: 7000,
    participants: '1,200',
  },
  { id: 'e', distanceMeters: 'N/A', rm_benefit1: '지역 화폐 결제' },
].map((row) => ({ id: row.id, facts: readFeedFacts(row) }));

test.each([
  ['distance', 'cdabe'],
  ['newest', 'cabde'],
  ['discount', 'dabce'],
  ['popular', 'dabce'],
  ['deadline', 'adbce'], // what has ended stands with what never ends
  ['localCurrency', 'ecabd'],
] as const)('by %s: %s', (key, order) =>
  expect(
    sortRewardMarketFeedItems(rows, key)
      .map(({ id }) => id)
      .join(''),
  ).toBe(order),
);

// The m of "miles" is not taken for metres. A negative distance is passed over in favour of the
// kilometres, 2 * 1000.
test.each([
  [{ distanceText: '약 350 m' }, 350],
  [{ distanceText: '2 miles' }, null],
  [{ distance: -1, distanceKm: 2 }, 2000],
])('%j is %s m away', (row, metres) => expect(readFeedFacts(row).distanceMeters).toBe(metres));

// A percentage counts only if the text also speaks of the local currency, which the card discount
// doesn't.
test.each([
  [{ rm_benefit2: '지역화폐 7.5% 추가 적립' }, 7.5],
  [{ benefit: '카드 5% 할인' }, 0],
])('%j saves %d percent', (row, rate) => expect(readFeedFacts(row).localCurrencyRate).toBe(rate));

test('running events that pay lead the recommendations', () => {
  const event = { rm_id: 1, rm_state: 'run', reward_point: 40, rm_edate: '2025-03-12' };
  const isApproved = (change: object) => readFeedFacts({ ...event, ...change }).isApprovedReward;
  expect(isApproved({})).toBe(true);
  expect(isApproved({ review_status: 'rejected' })).toBe(false);
  // The 40 inside "140원" must not pass for a reward of 40, and 10 points are too few.
  expect(isApproved({ reward_point: 10, rm_method: '140원' })).toBe(false);
  // From 20:00 on the 10th to the end of the 12th are 52 hours, about 2.17 days, so the deadline
  // adds 23.5 and the score is 10,063.5. Five kilometres alone give 100 - 50.
  const daysLeft = (2 * 24 + 4) / 24;
  expect(recommendScore(readFeedFacts(event))).toBeCloseTo(10_000 + 40 + 30 - 3 * daysLeft);
  expect(recommendScore(readFeedFacts({ distanceKm: 5 }))).toBe(50);
});

// "recommend" can be sorted by but is not among the offered options, so a stored one gives way to
// "distance".
test('the chosen order is kept on the phone, and an unknown one is none', async () => {
  await saveText(KEYS.rewardMarketSort, 'recommend');
  readAtom(sortKeyState);
  await loadText(KEYS.rewardMarketSort);
  expect(readAtom(sortKeyState)).toBe('distance');
  chooseSortKey('popular');
  expect(await loadText(KEYS.rewardMarketSort)).toBe('popular');
});

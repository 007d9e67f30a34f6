import { readFeedFacts } from '../feedFacts';
import { getRewardMarketSortLabel } from '../feedOrder';
import {
  formatRewardMarketDiscountLabel,
  formatRewardMarketDistanceLabel,
  formatRewardMarketPopularityLabel,
} from './feedLabels';

// The last evening of the first row's event.
beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-10T20:00:00+09:00'), doNotFake: ['nextTick'] }));
afterEach(() => jest.useRealTimers());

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

test('labels say only what is known', () => {
  const facts = rows.map((row) => row.facts);
  expect(facts.map(formatRewardMarketDiscountLabel)).toEqual([null, null, null, '30% 할인', null]);
  expect([{ distanceKm: 1.23 }, {}].map(readFeedFacts).map(formatRewardMarketDistanceLabel)).toEqual(['1.2km', null]);
  expect(facts.map(formatRewardMarketPopularityLabel)).toEqual(['조회 3', null, null, '🔥 오늘 1,200명 참여', null]);
  expect(getRewardMarketSortLabel('popular')).toBe('인기순');
});

/*
 * Checks when beginning a news visit takes the browsed region back to the member's neighbourhood,
 * seen as an area of null, and when it leaves the region alone. The region state is the real one
 * and only the server call is replaced, so the steps within a test build on each other.
 */
import { applyRewardMarketRegionSelection } from '@/location/applyRegion';
import { browseRegion, readBrowsedRegion } from '@/location/browsedRegion';
import { REGION_MODE_NATIONWIDE } from '@/location/regionMode';
import { beginNewsVisit, endNewsVisit } from './newsVisit';

jest.mock('@/core/http/calls', () => ({ APIfetch: async () => ({ status: 200, data: {} }) }));

const coordinate = { latitude: 37.36, longitude: 127.11 };
const town = { address: '경기도 성남시 분당구 정자동', coordinate };

test('a visit begins in the neighbourhood, but for a region that was chosen for this very visit', async () => {
  browseRegion({ area: '전국', town });
  beginNewsVisit();
  expect(readBrowsedRegion()).toEqual({ area: null, town });

  await applyRewardMarketRegionSelection({
    address: '서울',
    coordinate,
    regionMode: REGION_MODE_NATIONWIDE,
    intent: 'news',
  });
  beginNewsVisit();
  expect(readBrowsedRegion().area).toBe('서울');

  // Ending the visit clears the 'news' intent, so the same 서울 that was kept above now gives way to
  // the neighbourhood.
  endNewsVisit();
  beginNewsVisit();
  expect(readBrowsedRegion().area).toBeNull();
});

test('whoever has no neighbourhood yet keeps the whole country', () => {
  browseRegion({ area: '전국', town: null });
  beginNewsVisit();
  expect(readBrowsedRegion().area).toBe('전국');
});

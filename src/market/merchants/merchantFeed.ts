import type { Coordinate } from '@/core/records/place';
import { isSameData } from '@/core/values/canonicalText';
import { haversineMeters } from '@/location/coordinate';
import { type RewardMarketSortKey, sortRewardMarketFeedItems } from '../feedOrder';
import type { MarketChoice } from '../marketChoice';
import { filterMerchantsByDiscoveryCategory } from './merchantCategories';
import type { MerchantDiscoveryRow } from './merchantRow';
import { compareMerchantDeterministic, filterMerchantInventorySearch, isSameMerchantName } from './merchantSearch';
import { type NearbyShops, type NearbyShopsResult, SMALL_MERCHANT_DEFAULT_RADIUS_KM } from './nearbyMerchants';

export const MERCHANT_DISCOVERY_PAGE_SIZE = 50;

/** What the list of shops knows. It always speaks of one region: shops of another one are never under its name. */
export interface MerchantFeed extends NearbyShops {
  region: string;
  status: 'loading' | 'success' | 'error';
}

export const emptyMerchantFeed = (region: string): MerchantFeed => ({
  region,
  status: 'loading',
  shops: [],
  radiusKm: SMALL_MERCHANT_DEFAULT_RADIUS_KM,
  total: 0,
  totalIsCapped: false,
  categoryCounts: {},
});

/** A reload keeps the shops on the screen, a new region clears them. */
export const startMerchantLoad = (feed: MerchantFeed, region: string): MerchantFeed =>
  feed.region === region ? { ...feed, status: 'loading' } : emptyMerchantFeed(region);

export function endMerchantLoad(feed: MerchantFeed, result: NearbyShopsResult): MerchantFeed {
  if (!result.ok) return { ...feed, status: 'error' };
  const { ok: _ok, ...found } = result;
  const shops = [...found.shops].sort(compareMerchantDeterministic);
  // The same shops as new ones would have every card drawn anew.
  return { ...feed, ...found, status: 'success', shops: isSameData(feed.shops, shops) ? feed.shops : shops };
}

export interface MerchantChoice extends Pick<MarketChoice, 'chip' | 'search' | 'shop'> {
  sortKey: RewardMarketSortKey;
  /** From where the shops are near or far, if not from where they were measured. */
  from?: Coordinate | null;
}

/** Everything that the member asked for, in the chosen order; the pages are cut from it. */
export function selectMerchants(shops: readonly MerchantDiscoveryRow[], choice: MerchantChoice) {
  const { chip, search, shop, sortKey, from } = choice;
  const ofChoice = shop ? shops.filter(({ businessName }) => isSameMerchantName(businessName, shop)) : shops;
  const inChip = filterMerchantsByDiscoveryCategory(ofChoice, chip);
  const found = filterMerchantInventorySearch(inChip, search);
  if (!from) return sortRewardMarketFeedItems(found, sortKey);
  const measured = found.map((row) => ({
    row,
    facts: { ...row.facts, distanceMeters: haversineMeters(from, row) },
  }));
  return sortRewardMarketFeedItems(measured, sortKey).map(({ row }) => row);
}

/** Pages count from 1, and each takes the place of the one before. A list that became shorter ends on its last page. */
export function selectMerchantInventoryPage(merchants: readonly MerchantDiscoveryRow[], page: number) {
  const last = Math.max(1, Math.ceil(merchants.length / MERCHANT_DISCOVERY_PAGE_SIZE));
  const end = Math.min(page, last) * MERCHANT_DISCOVERY_PAGE_SIZE;
  return { items: merchants.slice(end - MERCHANT_DISCOVERY_PAGE_SIZE, end), hasMore: end < merchants.length };
}

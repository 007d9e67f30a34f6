import {
  isNationwideEventState,
  rewardMarketListRefreshNonceState,
  rewardMarketRegionModeState,
} from '@/core/atoms/browsing';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { Coordinate, RegionMode } from '@/core/records/place';
import type { CSLoadNearbySmallShops } from '@/core/wire/rest/events';
import { readCoordinate } from './coordinate';
import { logRegionModeChange } from './regionLog';

export const REGION_MODE_TOWN = 'town';
export const REGION_MODE_NATIONWIDE = 'nationwide';
export const NATIONWIDE_REGION_HINT = '전국';
export const KOREA_MAP_CENTER: Coordinate = { latitude: 36.5, longitude: 127.5 };

/** Everything but exactly "nationwide" is the town, also what older versions stored. */
export const isNationwideRegionMode = (mode: unknown): boolean => mode === REGION_MODE_NATIONWIDE;

export type NearbySmallShopsRequest = Pick<
  CSLoadNearbySmallShops,
  'isNationwide' | 'coordinate' | 'regionHint' | 'radiusKm' | 'limit' | 'categoryName'
>;

interface ShopSearch {
  regionMode: RegionMode;
  coordinate: unknown;
  address: string;
  categoryTag: string;
  radiusKm: number;
  limit: number;
}

export function buildNearbySmallShopsRequest(search: ShopSearch): NearbySmallShopsRequest {
  const isNationwide = isNationwideRegionMode(search.regionMode);
  const categoryName = search.categoryTag.trim();
  return {
    isNationwide,
    coordinate: isNationwide ? null : readCoordinate(search.coordinate),
    regionHint: search.address.trim() || (isNationwide ? NATIONWIDE_REGION_HINT : ''),
    radiusKm: search.radiusKm,
    limit: search.limit,
    categoryName: categoryName === 'all' ? '' : categoryName,
  };
}

interface PlaceFacts {
  selectedAddress: string;
  hasCoordinate: boolean;
}

/** Switches what the reward market shows, and makes its lists load anew. */
export function syncRewardMarketRegionMode(nextMode: unknown, place: PlaceFacts): RegionMode {
  const mode = isNationwideRegionMode(nextMode) ? REGION_MODE_NATIONWIDE : REGION_MODE_TOWN;
  logRegionModeChange({ from: readAtom(rewardMarketRegionModeState), to: mode, ...place });
  writeAtom(rewardMarketRegionModeState, mode);
  writeAtom(isNationwideEventState, isNationwideRegionMode(mode));
  writeAtom(rewardMarketListRefreshNonceState, (nonce) => nonce + 1);
  return mode;
}

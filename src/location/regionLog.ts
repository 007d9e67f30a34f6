import type { Coordinate, RegionMode } from '@/core/records/place';

// Where a member lives and goes stays out of the log: it says whether a place is known, never which one.

interface ModeChange {
  from: RegionMode;
  to: RegionMode;
  selectedAddress: string;
  hasCoordinate: boolean;
}

export function logRegionModeChange({ from, to, selectedAddress, hasCoordinate }: ModeChange): void {
  console.log('[REGION_MODE_CHANGE]', { from, to, hasAddress: selectedAddress !== '', hasCoordinate });
}

export function logMapRegionMode(regionMode: RegionMode, selectedAddress: string, coordinate: Coordinate | null): void {
  console.log('[MAP_REGION_MODE]', {
    regionMode,
    hasAddress: selectedAddress !== '',
    hasCoordinate: coordinate !== null,
  });
}

interface MerchantList {
  regionMode: RegionMode;
  source: string;
  count: number;
  selectedCategory?: string;
}

export function logMerchantListResult({ selectedCategory = 'all', ...result }: MerchantList): void {
  console.log('[MERCHANT_LIST_RESULT]', { ...result, selectedCategory });
}

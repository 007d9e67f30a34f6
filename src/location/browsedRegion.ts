import { refreshMarketLists } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { Coordinate, RegionMode } from '@/core/records/place';
import { savedRecord } from '@/core/storage/savedRecord';
import { anything } from '@/core/storage/storedShapes';
import { isRow, readText } from '@/core/values/read';
import { CURRENT_POSITION_LABEL, NO_PLACE_LABEL, sanitizeRewardMarketAddressBody } from './address';
import { readCoordinate } from './coordinate';
import { logRegionModeChange } from './regionLog';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT, REGION_MODE_NATIONWIDE, REGION_MODE_TOWN } from './regionMode';

export interface Town {
  /** Empty while nobody knows it. */
  address: string;
  coordinate: Coordinate;
}

/** Where the member browses. */
export interface BrowsedRegion {
  /** The whole country or a part of it, by name; null while they browse around a town. */
  area: string | null;
  /** The town, which they also come back to from the whole country; null while nobody knows one. */
  town: Town | null;
}

export const NOWHERE: BrowsedRegion = { area: null, town: null };

/** Written here alone. */
const browsedRegionState = atom<BrowsedRegion>({ key: 'browsedRegionState', lasts: 'session', default: NOWHERE });

export const readBrowsedRegion = (): BrowsedRegion => readAtom(browsedRegionState);
export const useBrowsedRegion = (): BrowsedRegion => useAtomValue(browsedRegionState);

export const regionModeOf = ({ area }: BrowsedRegion): RegionMode =>
  area === null ? REGION_MODE_TOWN : REGION_MODE_NATIONWIDE;

/** What the region is called in words; empty for a place without an address. */
export const regionAddressOf = ({ area, town }: BrowsedRegion): string => area ?? town?.address ?? '';

/** Shows another region, and makes the market's lists load anew. */
export function browseRegion(region: BrowsedRegion): void {
  logRegionModeChange({
    from: regionModeOf(readBrowsedRegion()),
    to: regionModeOf(region),
    selectedAddress: regionAddressOf(region),
    hasCoordinate: region.area === null && region.town !== null,
  });
  writeAtom(browsedRegionState, region);
  refreshMarketLists();
}

/** The region that a record of address, point and mode speaks of; null when it names no place. */
export function regionOf(
  address: string,
  coordinate: Coordinate | null,
  mode: unknown,
  townAddress = '',
): BrowsedRegion | null {
  if (!isNationwideRegionMode(mode)) return coordinate && { area: null, town: { address, coordinate } };
  return { area: address || NATIONWIDE_REGION_HINT, town: coordinate && { address: townAddress, coordinate } };
}

const { save: saveEventLocation, load: loadEventLocation } = savedRecord('eventLocation', anything, null, {
  save: 'Save EventLocation Error',
  load: 'Load EventLocation Error',
});

/** Keeps the region for the next start. The misspelt field is what older versions stored. */
export function keepBrowsedRegion(): Promise<void> {
  const region = readBrowsedRegion();
  return saveEventLocation({
    adress: regionAddressOf(region),
    coordinate: region.town?.coordinate ?? null,
    regionMode: regionModeOf(region),
    townAddress: region.town?.address ?? '',
  });
}

/** Goes to the whole country, or back to the town. */
export function syncRewardMarketRegionMode(mode: RegionMode): Promise<void> {
  const area = isNationwideRegionMode(mode) ? NATIONWIDE_REGION_HINT : null;
  browseRegion({ ...readBrowsedRegion(), area });
  return keepBrowsedRegion();
}

/** The region that was kept; null when there is none. */
export async function loadBrowsedRegion(): Promise<BrowsedRegion | null> {
  const stored = await loadEventLocation();
  if (!isRow(stored)) return null;
  const kept = sanitizeRewardMarketAddressBody(readText(stored, 'adress'));
  // Older versions stored what they showed in place of an address.
  const address = kept === CURRENT_POSITION_LABEL || kept === NO_PLACE_LABEL ? '' : kept;
  return regionOf(address, readCoordinate(stored.coordinate), stored.regionMode, readText(stored, 'townAddress'));
}

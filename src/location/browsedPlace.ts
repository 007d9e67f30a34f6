import type { Coordinate } from '@/core/records/place';
import {
  CURRENT_POSITION_LABEL,
  extractLbsNeighborhoodName,
  NO_PLACE_LABEL,
  OWN_TOWN_LABEL,
  parseKoreanAddressParts,
} from './address';
import { type BrowsedRegion, regionAddressOf, useBrowsedRegion } from './browsedRegion';

const point = (process.env.EXPO_PUBLIC_DEFAULT_POINT ?? '37.5665,126.9780').split(',').map(Number);

/** Where a member browses who has chosen no place and whose position can't be had. */
export const DEFAULT_COORDINATE: Coordinate = { latitude: point[0] ?? 0, longitude: point[1] ?? 0 };

/** The browsed region as lists and requests need it. */
export interface BrowsedPlace {
  isNationwide: boolean;
  /** As the member sees it, which may also be a text that stands in for an address. */
  label: string;
  /** Empty where nobody knows it. */
  address: string;
  /** Null only across the country, for a member whose place nobody knows. */
  coordinate: Coordinate | null;
  /** True while the coordinate is only the default starting point: a distance from there isn't the member's. */
  isStandIn: boolean;
}

/** The place in a word or two. It always names what the list shows. */
export function buildLocationChipMainLabel(region: BrowsedRegion): string {
  if (region.area !== null) return region.area;
  // The list then shows the surroundings of a place that the member never chose.
  if (!region.town) return NO_PLACE_LABEL;
  const { address } = region.town;
  const { dong, sigungu } = parseKoreanAddressParts(address);
  const name = dong || sigungu || extractLbsNeighborhoodName(address);
  return name === OWN_TOWN_LABEL ? CURRENT_POSITION_LABEL : name;
}

export function useBrowsedPlace(): BrowsedPlace {
  const region = useBrowsedRegion();
  const isNationwide = region.area !== null;
  return {
    isNationwide,
    label: buildLocationChipMainLabel(region),
    address: regionAddressOf(region),
    coordinate: region.town?.coordinate ?? (isNationwide ? null : DEFAULT_COORDINATE),
    isStandIn: !region.town,
  };
}

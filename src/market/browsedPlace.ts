import { eventAdressState, eventCoordinateState, rewardMarketRegionModeState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import type { Coordinate } from '@/core/records/place';
import {
  CURRENT_POSITION_LABEL,
  extractLbsNeighborhoodName,
  NO_PLACE_LABEL,
  OWN_TOWN_LABEL,
  parseKoreanAddressParts,
} from '@/location/address';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT } from '@/location/regionMode';

export interface BrowsedPlace {
  isNationwide: boolean;
  /** As the member sees it, which may also be a text that stands in for an address. */
  label: string;
  /** Empty where nobody knows it. */
  address: string;
  coordinate: Coordinate;
}

/** The place in a word or two. It always names what the list shows. */
export function buildLocationChipMainLabel(isNationwide: boolean, adress: string): string {
  if (isNationwide) return (adress !== NO_PLACE_LABEL && adress) || NATIONWIDE_REGION_HINT;
  // The list then shows the surroundings of a place that the member never chose.
  if (adress === NO_PLACE_LABEL) return adress;
  const { dong, sigungu } = parseKoreanAddressParts(adress);
  const name = dong || sigungu || extractLbsNeighborhoodName(adress);
  return name === OWN_TOWN_LABEL ? CURRENT_POSITION_LABEL : name;
}

export function useBrowsedPlace(): BrowsedPlace {
  const isNationwide = isNationwideRegionMode(useAtomValue(rewardMarketRegionModeState));
  const adress = useAtomValue(eventAdressState).trim();
  return {
    isNationwide,
    label: buildLocationChipMainLabel(isNationwide, adress),
    address: adress === NO_PLACE_LABEL || adress === CURRENT_POSITION_LABEL ? '' : adress,
    coordinate: useAtomValue(eventCoordinateState),
  };
}

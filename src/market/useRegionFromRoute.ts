/*
 * Takes the region out of a screen's route parameters and writes it to the shared address,
 * coordinate and region mode, then empties the parameters. The region mode is the trigger: without
 * it, the other parameters are ignored.
 */
import { useEffect } from 'react';
import { eventAdressState, eventCoordinateState } from '@/core/atoms/browsing';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { Coordinate, RegionMode } from '@/core/records/place';
import { readText } from '@/core/values/read';
import { extractDongLabel } from '@/location/address';
import { readCoordinate } from '@/location/coordinate';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT, syncRewardMarketRegionMode } from '@/location/regionMode';
import { useNavigation } from '@/ui/navigation/useNavigation';

/**
 * Setting parameters merges them into the present ones, so each has to be named as undefined; an
 * empty object would leave them all in place.
 */
const APPLIED = {
  regionMode: undefined,
  useCurrentLocation: undefined,
  regionLabel: undefined,
  regionHint: undefined,
  coordinate: undefined,
};

/** The region to browse. */
export type RegionFromRoute = Partial<{
  regionMode: RegionMode;
  useCurrentLocation: boolean;
  regionLabel: string;
  regionHint: string;
  coordinate: Coordinate | null;
}>;

/** Browses the region that another screen sent the member here with, once. */
export function useRegionFromRoute(params: RegionFromRoute | undefined): void {
  const navigation = useNavigation<'RewardMarketEventList'>();
  const regionMode = readText(params, 'regionMode');
  useEffect(() => {
    if (!regionMode) return;
    const isNationwide = isNationwideRegionMode(regionMode);
    const label = readText(params, 'regionLabel', 'regionHint');
    const coordinate = isNationwide ? null : readCoordinate(params?.coordinate);
    // The region screen names the town alone; the address that it has set already says more.
    if (label && extractDongLabel(readAtom(eventAdressState)) !== label) writeAtom(eventAdressState, label);
    // Without a usable coordinate the stored one stays as it is; hasCoordinate below tells the
    // region mode that none came along.
    if (coordinate) writeAtom(eventCoordinateState, coordinate);
    syncRewardMarketRegionMode(regionMode, {
      selectedAddress: label || (isNationwide ? NATIONWIDE_REGION_HINT : ''),
      hasCoordinate: coordinate !== null,
    });
    // This runs the effect once more, which then stops at its first check. It also lets the same
    // region mode, sent again later, count as a change.
    navigation.setParams(APPLIED);
  }, [regionMode]);
}

/*
 * Brings back the region, chip and tab that were saved before the member left for a map app. It
 * tries when the screen gains focus and at each return to the front while focused; without a saved
 * view nothing changes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import {
  eventAdressState,
  eventCoordinateState,
  homeTabSwitchRequestState,
  rewardMarketChoiceState,
} from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { contents } from '@/core/constants/tabs';
import { isNationwideRegionMode, syncRewardMarketRegionMode } from '@/location/regionMode';
import { clearReturnAfterNavigation, loadReturnAfterNavigation } from '@/location/returnAfterNavigation';
import { watchForeground } from '@/platform/foreground';

async function restoreView(): Promise<void> {
  const view = await loadReturnAfterNavigation();
  if (!view) return;
  // Cleared before anything is written, so that the next return to the front doesn't undo what the
  // member has chosen since.
  await clearReturnAfterNavigation();
  const { regionMode, regionHint, coordinate, selectedCategory: chip } = view;
  if (regionHint) writeAtom(eventAdressState, regionHint);
  if (coordinate && !isNationwideRegionMode(regionMode)) writeAtom(eventCoordinateState, coordinate);
  // With the same chip the old object is returned and the page stays; another chip starts at page
  // 1, as its list is a different one.
  writeAtom(rewardMarketChoiceState, (choice) => (choice.chip === chip ? choice : { ...choice, chip, page: 1 }));
  syncRewardMarketRegionMode(regionMode, { selectedAddress: regionHint, hasCoordinate: coordinate !== null });
  writeAtom(homeTabSwitchRequestState, contents.rewardMarket);
  console.log('[NAV_RETURN_RESTORE]', { regionMode, selectedCategory: chip });
}

/** Shows again what the member left for a map app, which may have cost this app its memory. */
export function useReturnFromMap(): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    void restoreView();
    return watchForeground((inFront) => {
      if (inFront) void restoreView();
    });
  }, [isFocused]);
}

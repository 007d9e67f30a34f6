import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { contents } from '@/core/constants/tabs';
import { type BrowsedRegion, regionOf } from '@/location/browsedRegion';
import { clearReturnAfterNavigation, loadReturnAfterNavigation } from '@/location/returnAfterNavigation';
import { rewardMarketChoiceState } from './marketChoice';

/**
 * Opens the market as the member left it for a map app that cost this app its memory. Says which region they were
 * browsing; null when the app wasn't left that way.
 */
export async function restoreMarketView(): Promise<BrowsedRegion | null> {
  const view = await loadReturnAfterNavigation();
  if (!view) return null;
  await clearReturnAfterNavigation();
  const { regionMode, regionHint, coordinate, selectedCategory: chip } = view;
  writeAtom(rewardMarketChoiceState, (choice) => ({ ...choice, chip }));
  writeAtom(homeTabSwitchRequestState, contents.rewardMarket);
  console.log('[NAV_RETURN_RESTORE]', { regionMode, selectedCategory: chip });
  return regionOf(regionHint, coordinate, regionMode);
}

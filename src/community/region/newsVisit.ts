import { rewardMarketDiscoveryFilterState } from '@/core/atoms/browsing';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { readBrowsedRegion, syncRewardMarketRegionMode } from '@/location/browsedRegion';
import { REGION_MODE_TOWN } from '@/location/regionMode';

/** Begins in the member's neighbourhood, unless they come from choosing another region for its very news. */
export function beginNewsVisit(): void {
  const { area, town } = readBrowsedRegion();
  const isChosen = readAtom(rewardMarketDiscoveryFilterState).intent === 'news';
  if (area !== null && town && !isChosen) void syncRewardMarketRegionMode(REGION_MODE_TOWN);
}

/** That choice was for this visit alone. */
export const endNewsVisit = () =>
  writeAtom(rewardMarketDiscoveryFilterState, (filter) =>
    filter.intent === 'news' ? { ...filter, intent: null } : filter,
  );

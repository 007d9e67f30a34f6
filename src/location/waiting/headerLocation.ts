/*
 * Picks the header's place text: a fixed hint for a nationwide mode, otherwise a neighbourhood
 * name drawn from the address and the known town.
 */
import type { RegionMode } from '@/core/records/place';
import { extractLbsNeighborhoodName, type KnownTown } from '../address';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT } from '../regionMode';

/** The member's place in a word, for headers. */
export function getRewardMarketHeaderLocationText(
  mode: RegionMode,
  address: string | null | undefined,
  known?: KnownTown | null,
): string {
  return isNationwideRegionMode(mode) ? NATIONWIDE_REGION_HINT : extractLbsNeighborhoodName(address, known);
}

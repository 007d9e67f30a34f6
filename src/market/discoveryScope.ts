import type { Coordinate } from '@/core/records/place';
import type { EventPageModel } from '@/event/eventRecord';
import { isInRegion } from '@/location/address';
import { haversineMeters } from '@/location/coordinate';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';

/** What the member browses: the surroundings of a place, or the whole country. */
export interface RewardMarketLbsScope {
  isNationwide: boolean;
  address: string;
  coordinate: Coordinate | null;
  /** For events whose advertisers have decided on no distance. */
  radiusKm: number;
}

export function matchesRewardMarketLbsScope(event: EventPageModel, scope: RewardMarketLbsScope): boolean {
  if (event.isNationwide) return true;
  if (!scope.isNationwide) {
    return haversineMeters(scope.coordinate, event.coordinate) <= (event.reachKm ?? scope.radiusKm) * 1000;
  }
  const wanted = scope.address.trim();
  return wanted === NATIONWIDE_REGION_HINT || isInRegion(event.adress, wanted);
}

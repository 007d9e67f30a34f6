import type { Coordinate } from '@/core/records/place';
import { CURRENT_POSITION_LABEL } from '@/location/address';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { formatDistanceMeters, haversineMeters } from '@/location/coordinate';
import type { MerchantDiscoveryRow } from './merchantRow';

const LONGEST_WALK_M = 2000;

/** Says that it is the way through the air, so that nobody takes it for a walk. */
export const formatVerifiedMerchantDistance = (metres: number | null): string =>
  metres === null ? '' : `직선 ${formatDistanceMeters(metres)}`;

/** "도보 5분 · 350m" where the way on foot is known and short enough to walk. */
export function formatTrustedMerchantDistance({
  routeDistanceM,
  routeDurationSec,
  airDistanceMeters,
}: Pick<MerchantDiscoveryRow, 'routeDistanceM' | 'routeDurationSec' | 'airDistanceMeters'>): string {
  const walkable = routeDistanceM !== null && routeDistanceM >= 0 && routeDistanceM <= LONGEST_WALK_M;
  if (!walkable || !routeDurationSec || routeDurationSec < 0) return formatVerifiedMerchantDistance(airDistanceMeters);
  return `도보 ${Math.max(1, Math.ceil(routeDurationSec / 60))}분 · ${formatDistanceMeters(routeDistanceM)}`;
}

/** Whoever is as near as this to where the shops were measured from browses around themselves. */
const SAME_PLACE_M = 200;

/** The same for a page on which nothing else says from where: from the member, where anybody knows where they are. */
export function distanceFromMember(
  shop: MerchantDiscoveryRow,
  { coordinate, label, isNationwide, isStandIn }: BrowsedPlace,
  member: Coordinate | null,
): string {
  const told = formatTrustedMerchantDistance(shop);
  if (member) {
    const isHere = coordinate !== null && haversineMeters(member, coordinate) <= SAME_PLACE_M;
    return isHere && told ? told : `현재 위치에서 ${formatVerifiedMerchantDistance(haversineMeters(member, shop))}`;
  }
  if (!told || isStandIn || isNationwide) return '';
  return label === CURRENT_POSITION_LABEL ? told : `${label} 중심에서 ${told}`;
}

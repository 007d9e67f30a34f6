import type { Coordinate } from '@/core/records/place';
import { CURRENT_POSITION_LABEL, extractDongLabel } from '@/location/address';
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

const isElsewhere = (member: Coordinate, { coordinate }: BrowsedPlace): boolean =>
  haversineMeters(member, coordinate) > SAME_PLACE_M;

/**
 * From where shops count as near, if not from where they were measured: a member who stands among the shops of the place
 * sees those around themselves first, but not one who looks at the next town, however near that is.
 */
export function nearnessFrom(
  member: Coordinate | null | undefined,
  place: BrowsedPlace,
  shops: readonly MerchantDiscoveryRow[],
): Coordinate | null {
  const town = extractDongLabel(place.address);
  if (!member || !town || !isElsewhere(member, place)) return null;
  let nearest: { town: string; metres: number } = { town: '', metres: SAME_PLACE_M };
  for (const shop of shops) {
    const metres = haversineMeters(member, shop);
    if (metres < nearest.metres) nearest = { town: shop.legalDongName, metres };
  }
  return nearest.town === town ? member : null;
}

/** How far a shop is, wherever it shows: from the member, or else from what is named. Empty until anybody knows. */
export function distanceFromMember(
  shop: MerchantDiscoveryRow,
  place: BrowsedPlace,
  member: Coordinate | null | undefined,
): string {
  if (member === undefined) return '';
  const { label, isNationwide, isStandIn } = place;
  const told = formatTrustedMerchantDistance(shop);
  if (member) {
    return told && !isElsewhere(member, place)
      ? told
      : `현재 위치에서 ${formatVerifiedMerchantDistance(haversineMeters(member, shop))}`;
  }
  if (!told || isStandIn || isNationwide) return '';
  return label === CURRENT_POSITION_LABEL ? told : `${label} 중심에서 ${told}`;
}

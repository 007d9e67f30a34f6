import { formatDistanceMeters } from '@/location/coordinate';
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

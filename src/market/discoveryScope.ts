import type { Coordinate } from '@/core/records/place';
import { readFlag, readText } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { haversineMeters, readCoordinate } from '@/location/coordinate';

/** What the member browses: the surroundings of a place, or the whole country. */
export interface RewardMarketLbsScope {
  isNationwide: boolean;
  address: string;
  coordinate: Coordinate | null;
  radiusKm: number;
}

const isNationwideEvent = (event: object) =>
  readText(event, 'rm_location_show_range', 'locationShowRange') === 'nationwide' ||
  readFlag(event, 'isNationwide', 'is_nationwide');

export function matchesRewardMarketLbsScope(event: object, scope: RewardMarketLbsScope): boolean {
  if (isNationwideEvent(event)) return true;
  if (!scope.isNationwide) {
    return haversineMeters(scope.coordinate, readCoordinate(event)) <= scope.radiusKm * 1000;
  }
  const wanted = scope.address.trim();
  const address = readText(event, 'address', 'ad_adress', 'ad_address');
  return wanted === '전국' || wanted.split(/\s+/).every((word) => address.includes(word));
}

function mapKeyOf(row: object): string {
  const shopId = readText(row, 'shopId');
  return shopId ? `shop:${shopId}` : `event:${readText(row, 'rm_id', 'rmId', 'id')}`;
}

/** Every event and every shop once: a map asks several sources for the same ones. */
export const mergeRewardMarketMapRows = <Marked extends object>(...lists: (readonly Marked[])[]): Marked[] =>
  uniqueBy(lists.flat(), mapKeyOf);

const MOST_MERCHANTS = 30;

/** One event leads, the shops follow, and the other events come after them. */
export function mergeRewardMarketDiscoveryFeed<Event extends object, Merchant extends object>(
  events: readonly Event[],
  merchants: readonly Merchant[],
  maxMerchants = MOST_MERCHANTS,
): (Event | Merchant)[] {
  return [...events.slice(0, 1), ...merchants.slice(0, maxMerchants), ...events.slice(1)];
}

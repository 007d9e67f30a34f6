import type { Coordinate } from '@/core/records/place';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { EventPageModel } from '@/event/eventRecord';
import { haversineMeters } from '@/location/coordinate';
import type { MerchantDiscoveryRow } from './merchants/merchantRow';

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
  return wanted === '전국' || wanted.split(/\s+/).every((word) => event.adress.includes(word));
}

type Marked = Pick<MerchantDiscoveryRow, 'shopId'> | Pick<EventPageModel, 'rmId'>;

/** Every event and every shop once: a map asks several sources for the same ones. */
export const mergeRewardMarketMapRows = <Row extends Marked>(...lists: (readonly Row[])[]): Row[] =>
  uniqueBy(lists.flat(), (row) => ('shopId' in row ? `shop:${row.shopId}` : `event:${row.rmId}`));

const MOST_MERCHANTS = 30;

/** One event leads, the shops follow, and the other events come after them. */
export function mergeRewardMarketDiscoveryFeed<Event extends object, Merchant extends object>(
  events: readonly Event[],
  merchants: readonly Merchant[],
  maxMerchants = MOST_MERCHANTS,
): (Event | Merchant)[] {
  return [...events.slice(0, 1), ...merchants.slice(0, maxMerchants), ...events.slice(1)];
}

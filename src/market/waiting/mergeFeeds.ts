import { uniqueBy } from '@/core/values/uniqueBy';
import type { EventPageModel } from '@/event/eventRecord';
import type { MerchantDiscoveryRow } from '../merchants/merchantRow';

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

import { FEATURED_BRAND } from '@/core/config/flags';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { EventPageModel } from '@/event/eventRecord';

type Events = readonly EventPageModel[];

/** An undated event counts as the oldest. */
const newestFirst = (events: Events) => [...events].sort((a, b) => (b.listedAt ?? 0) - (a.listedAt ?? 0));

/** As many events as there is room for stand out, the others follow, newest first. The position may run on both ways. */
export function splitHomeRollingEvents(events: Events, position = 0, cards = 1) {
  const rows = uniqueBy(newestFirst(events), ({ rmId }) => String(rmId));
  const count = rows.length;
  const place = count > 0 ? ((position % count) + count) % count : 0;
  const featured = [...rows, ...rows].slice(place, place + Math.min(cards, count));
  return { featured, remaining: rows.filter((event) => !featured.includes(event)), position: place, count };
}

const brandKey = (brand: string) => brand.replace(/\s/g, '').toLowerCase();

export const isOfBrand = ({ businessName }: EventPageModel, brand: string): boolean =>
  brand !== '' && brandKey(businessName) === brandKey(brand);

/** The newest events of one business, apart from all others. */
export function splitHomeFeaturedEvents(events: Events, brand = FEATURED_BRAND, most = 1) {
  const featured = newestFirst(events.filter((event) => isOfBrand(event, brand))).slice(0, most);
  if (featured.length === 0) return { featured, remaining: events };
  return { featured, remaining: events.filter(({ rmId }) => !featured.some((event) => event.rmId === rmId)) };
}

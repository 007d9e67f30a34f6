import { FEATURED_BRAND } from '@/core/config/flags';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { EventPageModel } from '@/event/eventRecord';

type Events = readonly EventPageModel[];

/** An undated event counts as the oldest. */
const newestFirst = (events: Events) => [...events].sort((a, b) => (b.listedAt ?? 0) - (a.listedAt ?? 0));

/** One event stands out and the others follow, newest first. The position may run on in both directions. */
export function splitHomeRollingEvents(events: Events, position = 0) {
  const rows = uniqueBy(newestFirst(events), ({ rmId }) => String(rmId));
  const count = rows.length;
  const place = count > 0 ? ((position % count) + count) % count : 0;
  return { featured: rows[place], remaining: rows.filter((_, index) => index !== place), position: place, count };
}

const brandKey = (brand: string) => brand.replace(/\s/g, '').toLowerCase();

export const isOfBrand = ({ businessName }: EventPageModel, brand: string): boolean =>
  brand !== '' && brandKey(businessName) === brandKey(brand);

/** The newest event of one business, apart from all others. */
export function splitHomeFeaturedEvents(events: Events, brand = FEATURED_BRAND) {
  const newest = newestFirst(events.filter((event) => isOfBrand(event, brand)))[0];
  if (!newest) return { featured: [], remaining: events };
  return { featured: [newest], remaining: events.filter((event) => event.rmId !== newest.rmId) };
}

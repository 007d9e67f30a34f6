import { FEATURED_BRAND } from '@/core/config/flags';
import { readText } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { eventIdOf } from '@/event/eventKind';
import { parseDateMs } from '../feedFacts';

/** When members could first see an event; an undated one counts as the oldest. */
const eventTime = (event: object): number =>
  parseDateMs(event, 'approvedAt', 'createdAt', 'rm_reg_date', 'rm_sdate', 'startDate') ??
  parseDateMs({ start: readText(event, 'period').split(' ~ ')[0] }, 'start') ??
  0;

function newestFirst<Event extends object>(events: readonly Event[]): Event[] {
  const dated = events.map((event) => ({ event, time: eventTime(event) }));
  return dated.sort((a, b) => b.time - a.time).map(({ event }) => event);
}

/** One event stands out and the others follow, newest first. The position may run on in both directions. */
export function splitHomeRollingEvents<Event extends object>(events: readonly Event[], position = 0) {
  const rows = uniqueBy(newestFirst(events), eventIdOf);
  const count = rows.length;
  const place = count > 0 ? ((position % count) + count) % count : 0;
  return { featured: rows[place], remaining: rows.filter((_, index) => index !== place), position: place, count };
}

const brandKey = (brand: string) => brand.replace(/\s/g, '').toLowerCase();

export const isOfBrand = (event: object, brand: string): boolean =>
  brand !== '' && brandKey(readText(event, 'brand', 'merchantName', 'ad_business_name')) === brandKey(brand);

/** The newest event of one business, apart from all others. */
export function splitHomeFeaturedEvents<Event extends object>(events: readonly Event[], brand = FEATURED_BRAND) {
  const newest = newestFirst(events.filter((event) => isOfBrand(event, brand)))[0];
  if (!newest) return { featured: [], remaining: events };
  return { featured: [newest], remaining: events.filter((event) => eventIdOf(event) !== eventIdOf(newest)) };
}

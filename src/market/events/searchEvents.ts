/*
 * Narrows a list of events to those that match the typed words, each of which may be found in a
 * different field.
 */
import type { EventPageModel } from '@/event/eventRecord';
import { normalizeMerchantSearchValue, searchWordsOf } from '../merchants/merchantSearch';

/** The events whose title, business or product holds every word. */
export function searchEvents(events: readonly EventPageModel[], search: string): readonly EventPageModel[] {
  const words = searchWordsOf(search);
  // Without words the very same array goes back, not a copy.
  if (words.length === 0) return events;
  return events.filter(({ title, businessName, productName }) => {
    const text = normalizeMerchantSearchValue(`${title} ${businessName} ${productName}`);
    return words.every((word) => text.includes(word));
  });
}

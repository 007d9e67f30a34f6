import { otherDaysIn } from '@/eventForm/period/otherDays';
import type { EventText } from '@/eventForm/textLimits';

type DatedTexts = Record<EventText | 'startDate' | 'endDate', string>;

const TEXTS = ['title', 'copywrite', 'introduce'] as const;

/** The texts that still give the offer other days, once its event has got new ones. */
export function findFormerDays(former: DatedTexts, event: DatedTexts): { field: EventText; words: string }[] {
  if (former.startDate === event.startDate && former.endDate === event.endDate) return [];
  return TEXTS.flatMap((field) => {
    const words = otherDaysIn(event[field], event, field === 'title');
    return words ? [{ field, words }] : [];
  });
}

import { formatEventDate } from '@/core/values/dates';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';
import { eventPeriodRange, suggestEventPeriod, typedEventDay } from './eventDays';

/** Today and two weeks more. */
const DAYS = 15;

/** The form's own way to write a day, however the server writes it. */
const dayOf = (day: unknown) => typedEventDay(formatEventDate(day));

/** The period of an event that a server has written. It may know neither what day it is nor what was chosen since. */
export function proposedPeriod(event: Partial<AIEventResult>, chosenStart = '') {
  const { start, end } = suggestEventPeriod(chosenStart || dayOf(event.startDate), DAYS);
  const proposed = dayOf(event.endDate);
  return { startDate: start, endDate: eventPeriodRange(start, proposed).valid ? proposed : end };
}

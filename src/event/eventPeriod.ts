import { DAY_MS, formatEventDate, KOREA_AHEAD_MS, toEventDay, toValidDate } from '@/core/values/dates';
import { readText } from '@/core/values/read';

/** The first day and the last one: "2027-03-01", or the exact moment. Empty where it isn't told. */
export interface EventPeriod {
  startDate: string;
  endDate: string;
}

/** Servers tell days as such, as moments or in seconds. One that doesn't exist is none: no other is made up for it. */
const dayOf = (told: string): string => toEventDay(told)?.toISOString().replace('T00:00:00.000Z', '') ?? '';

export function readEventPeriod(row: unknown): EventPeriod {
  // Some lists bring both days in one text.
  const [firstDay = '', lastDay = ''] = readText(row, 'period').split('~');
  return {
    startDate: dayOf(readText(row, 'startAt', 'startDate', 'rm_sdate', 'start_date', 'rm_start_date') || firstDay),
    endDate: dayOf(readText(row, 'endAt', 'endDate', 'rm_edate', 'end_date', 'rm_end_date') || lastDay),
  };
}

export const resolveCanonicalEventDates = ({ startDate, endDate }: EventPeriod) => ({
  startDate: toValidDate(startDate),
  endDate: toValidDate(endDate),
});

export function formatEventDateRange(period: EventPeriod): string {
  const { startDate, endDate } = resolveCanonicalEventDates(period);
  return startDate && endDate ? `${formatEventDate(startDate)} - ${formatEventDate(endDate)}` : '기간 정보 없음';
}

/** The moment at which an event begins; a plain first day begins at midnight in Korea. */
export function eventStartTime(period: EventPeriod): number | null {
  const start = resolveCanonicalEventDates(period).startDate?.getTime();
  if (start === undefined) return null;
  return start % DAY_MS === 0 ? start - KOREA_AHEAD_MS : start;
}

/** The moment at which an event is over; a plain last day lasts until midnight in Korea. */
export function eventEndTime(period: EventPeriod): number | null {
  const end = resolveCanonicalEventDates(period).endDate?.getTime();
  if (end === undefined) return null;
  return end % DAY_MS === 0 ? end + DAY_MS - KOREA_AHEAD_MS : end;
}

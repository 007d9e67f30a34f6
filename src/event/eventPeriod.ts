import { formatEventDate, toValidDate } from '@/core/values/dates';
import { readText } from '@/core/values/read';

/** The first day and the last one as they were told; empty where nobody said. */
export interface EventPeriod {
  startDate: string;
  endDate: string;
}

export function readEventPeriod(row: unknown): EventPeriod {
  // Some lists bring both days in one text.
  const [firstDay = '', lastDay = ''] = readText(row, 'period').split('~');
  return {
    startDate: readText(row, 'startAt', 'startDate', 'rm_sdate', 'start_date', 'rm_start_date') || firstDay.trim(),
    endDate: readText(row, 'endAt', 'endDate', 'rm_edate', 'end_date', 'rm_end_date') || lastDay.trim(),
  };
}

/** A day that is told but doesn't exist is none: no other one is made up for it. */
export const resolveCanonicalEventDates = ({ startDate, endDate }: EventPeriod) => ({
  startDate: toValidDate(startDate),
  endDate: toValidDate(endDate),
});

export function formatEventDateRange(period: EventPeriod): string {
  const { startDate, endDate } = resolveCanonicalEventDates(period);
  return startDate && endDate ? `${formatEventDate(startDate)} - ${formatEventDate(endDate)}` : '기간 정보 없음';
}

/** The days as they were told, for cards that have no room to say that one is missing. */
export const plainPeriod = ({ startDate, endDate }: EventPeriod): string =>
  [startDate, endDate].filter(Boolean).join(' ~ ');

const DAY = 86_400_000;
const LAST_DAY_LEFT = DAY - 9 * 3_600_000;

/** The moment at which an event is over; a plain last day lasts until midnight in Korea. */
export function eventEndTime(period: EventPeriod): number | null {
  const end = resolveCanonicalEventDates(period).endDate?.getTime();
  if (end === undefined) return null;
  return end % DAY === 0 ? end + LAST_DAY_LEFT : end;
}

const UNITS: [length: number, text: string][] = [
  [365 * DAY, '년 전'],
  [30 * DAY, '달 전'],
  [DAY, '일 전'],
  [3_600_000, '시간 전'],
  [60_000, '분 전'],
];

export function getUpdatesTime(value: unknown): string {
  const elapsed = Date.now() - (toValidDate(value)?.getTime() ?? Number.POSITIVE_INFINITY);
  const unit = UNITS.find(([length]) => elapsed >= length);
  return unit ? `${Math.floor(elapsed / unit[0])}${unit[1]}` : '방금 전';
}

import { formatEventDate, toValidDate } from '@/core/values/dates';
import { firstPresent } from '@/core/values/read';

/** The first day and the last one. A field that is set but holds no date is no reason to trust another field. */
export const resolveCanonicalEventDates = (row: unknown) => ({
  startDate: toValidDate(firstPresent(row, 'startAt', 'startDate', 'rm_sdate', 'start_date', 'rm_start_date')),
  endDate: toValidDate(firstPresent(row, 'endAt', 'endDate', 'rm_edate', 'end_date', 'rm_end_date')),
});

export function formatEventDateRange(row: unknown): string {
  const { startDate, endDate } = resolveCanonicalEventDates(row);
  return startDate && endDate ? `${formatEventDate(startDate)} - ${formatEventDate(endDate)}` : '기간 정보 없음';
}

const DAY = 86_400_000;
const LAST_DAY_LEFT = DAY - 9 * 3_600_000;

/** The moment at which an event is over; a plain last day lasts until midnight in Korea. */
export function eventEndTime(row: unknown): number | null {
  const end = resolveCanonicalEventDates(row).endDate?.getTime();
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

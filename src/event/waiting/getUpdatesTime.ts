/*
 * Tells how long ago a date was in the largest unit that fits, rounded down.
 */
import { DAY_MS, toValidDate } from '@/core/values/dates';

/**
 * Longest first, since the first that fits is taken.
 */
const UNITS: [length: number, text: string][] = [
  [365 * DAY_MS, '년 전'],
  [30 * DAY_MS, '달 전'],
  [DAY_MS, '일 전'],
  [3_600_000, '시간 전'],
  [60_000, '분 전'],
];

export function getUpdatesTime(value: unknown): string {
  // Without a date this is minus infinity, which like a future date reaches no unit.
  const elapsed = Date.now() - (toValidDate(value)?.getTime() ?? Number.POSITIVE_INFINITY);
  const unit = UNITS.find(([length]) => elapsed >= length);
  return unit ? `${Math.floor(elapsed / unit[0])}${unit[1]}` : '방금 전';
}

import { toValidDate } from '@/core/values/dates';
import { DAY } from '../eventPeriod';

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

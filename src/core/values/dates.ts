import type { ChatTime } from '../records/chat';

const two = (value: number) => String(value).padStart(2, '0');

export const getMaxDaysInMonth = (year: number, month: number): number =>
  new Date(Date.UTC(year, month, 0)).getUTCDate();

const isDay = (year: number, month: number, day: number) =>
  month >= 1 && month <= 12 && day >= 1 && day <= getMaxDaysInMonth(year, month);

const DAY = /^(\d{4})\s*[-./]\s*(\d{1,2})\s*[-./]\s*(\d{1,2})\.?/;
const ZONE = /(?:Z|[+-]\d{2}:?\d{2})$/i;
/** Below this a number counts seconds, from here on milliseconds. */
const FIRST_MILLISECONDS = 1e12;

/**
 * Reads every date that reaches the app: a date, seconds, milliseconds, a plain day (which is a day in UTC, so that
 * it stays the same day everywhere) or a day with a time, on a Korean clock unless it names its zone. A day that doesn't
 * exist is no date; it never rolls over.
 */
export function toValidDate(value: unknown): Date | null {
  const time = value instanceof Date ? value.getTime() : timeOf(value);
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? null : date;
}

function timeOf(value: unknown): number {
  if (typeof value !== 'number' && typeof value !== 'string') return Number.NaN;
  const text = String(value).trim();
  if (/^-?\d+(\.\d+)?$/.test(text)) {
    const number = Number(text);
    return Math.abs(number) < FIRST_MILLISECONDS ? number * 1000 : number;
  }
  const [written, year = '', month = '', day = ''] = DAY.exec(text) ?? [];
  if (!written || !isDay(Number(year), Number(month), Number(day))) return Number.NaN;
  const clock = text.slice(written.length).replace(/^T|^\s+/, '');
  const zone = !clock || ZONE.test(clock) ? '' : '+09:00';
  return Date.parse(`${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}${clock && `T${clock}`}${zone}`);
}

/** The calendar day where the phone is, YYYY-MM-DD: the form in which days are sent and stored. */
const localDay = (date: Date): string => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

const localMinute = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

export const formatCurrentDate = (): string => localDay(new Date());

/** 2024. 3. 5, the day in Korea; empty for what is no date. */
export function isoToAppUseDate(value: unknown): string {
  const date = toValidDate(value);
  if (!date) return '';
  const there = onKoreanClock(date);
  return [there.getUTCFullYear(), there.getUTCMonth() + 1, there.getUTCDate()].join('. ');
}

/** 2024. 3. 5. 09:07 on a Korean clock; empty for what is no date. */
export function isoToAppUseTime(value: unknown): string {
  const date = toValidDate(value);
  if (!date) return '';
  const there = onKoreanClock(date);
  return `${isoToAppUseDate(date)}. ${two(there.getUTCHours())}:${two(there.getUTCMinutes())}`;
}

export const unixTimeToAppUseTime = (seconds: number): string => isoToAppUseTime(new Date(seconds * 1000));

export const DAY_MS = 86_400_000;

/** An event's first or last day. Some servers write it as the midnight in Korea at which it begins. */
export function toEventDay(value: unknown): Date | null {
  const date = toValidDate(value);
  const there = date && onKoreanClock(date);
  return there && there.getTime() % DAY_MS === 0 ? there : date;
}

/** 2024.03.05, the same day wherever the phone is: an event's first and last day are days, not moments. */
export const formatEventDate = (value: unknown): string =>
  toEventDay(value)?.toISOString().slice(0, 10).replaceAll('-', '.') ?? '';

/** Korea keeps no summer time. */
export const KOREA_AHEAD_MS = 9 * 3_600_000;

/** The moment on a Korean clock, to be read by its UTC fields. */
export const onKoreanClock = (date: Date): Date => new Date(date.getTime() + KOREA_AHEAD_MS);

/** "오후 3:07" and the day, on a Korean clock: everybody in a room reads the time that its writer's phone gave. */
export function toChatTime(moment: number): ChatTime {
  const clock = onKoreanClock(new Date(moment));
  const hour = clock.getUTCHours();
  return {
    time: `${hour < 12 ? '오전' : '오후'} ${hour > 12 ? hour - 12 : hour}:${two(clock.getUTCMinutes())}`,
    date: { year: clock.getUTCFullYear(), month: clock.getUTCMonth() + 1, day: clock.getUTCDate() },
  };
}

const TYPED = /^(\d{4})-(\d{2})-(\d{2}) (\d{2}):(\d{2})$/;

/** A typed "YYYY-MM-DD HH:mm" in local time. Fields beyond their range carry over; ask `isValidDateTime` first. */
export function parseDateTime(text: string): Date | null {
  const fields = TYPED.exec(text)?.slice(1).map(Number);
  if (!fields) return null;
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0] = fields;
  return new Date(year, month - 1, day, hour, minute);
}

export function formatCurrentDateTime(): string {
  const now = new Date();
  return `${localDay(now)} ${localMinute(now)}`;
}

export const getCurrentDateFormatted = (): string => formatCurrentDate().replaceAll('-', '');

export function getCurrentTimeFormatted(): string {
  const now = new Date();
  return [now.getHours(), now.getMinutes(), now.getSeconds()].map(two).join('');
}

export function isValidDateTime(text: string): boolean {
  const date = parseDateTime(text);
  return date !== null && `${localDay(date)} ${localMinute(date)}` === text;
}

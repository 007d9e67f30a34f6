import { DAY_MS, onKoreanClock, toValidDate } from '@/core/values/dates';
import type { RegistrationForm } from '../formFields';

const LONGEST_PERIOD = 366;

const dayOf = (date: Date): string => date.toISOString().slice(0, 10);

/** Midnight UTC of a day that is written YYYY-MM-DD; null for anything else, such as one that is still being typed. */
export const parseEventDay = (text: string): Date | null =>
  /^\d{4}-\d{2}-\d{2}$/.test(text) ? toValidDate(text) : null;

/** The day in Korea, where every event takes place, whatever the clock of the phone. */
export const localEventDay = (date = new Date()): string => dayOf(onKoreanClock(date));

/** The time of the day in Korea, 20:15. */
export const koreanTime = (date: Date): string => onKoreanClock(date).toISOString().slice(11, 16);

export const isWeekend = (day: string): boolean => [0, 6].includes(parseEventDay(day)?.getUTCDay() ?? -1);

const dayAfter = (day: string, days = 1): string => dayOf(new Date(Date.parse(day) + days * DAY_MS));

export const EVENT_PERIOD_MESSAGES = {
  START_REQUIRED: '시작일을 날짜 형식에 맞게 선택해 주세요.',
  END_REQUIRED: '종료일을 선택해 주세요.',
  START_IN_PAST: '시작일은 오늘 이후로 선택해 주세요.',
  END_BEFORE_START: '종료일을 시작일과 같거나 늦은 날짜로 바꿔 주세요.',
};

export interface EventPeriodRange {
  valid: boolean;
  /** What is wrong with the period. */
  code: keyof typeof EVENT_PERIOD_MESSAGES | null;
  /** From the first to the last day, both included; also told of a period that has begun already. */
  days: number;
}

function faultOf(start: string, end: string, today: string): EventPeriodRange['code'] {
  if (!parseEventDay(start)) return 'START_REQUIRED';
  if (!parseEventDay(end)) return 'END_REQUIRED';
  // Days are written so that their texts have the order of the calendar.
  if (start < today) return 'START_IN_PAST';
  return end < start ? 'END_BEFORE_START' : null;
}

export function eventPeriodRange(start: string, end: string, today = localEventDay()): EventPeriodRange {
  const code = faultOf(start, end, today);
  const first = parseEventDay(start)?.getTime() ?? Number.NaN;
  const last = parseEventDay(end)?.getTime() ?? Number.NaN;
  return { valid: code === null, code, days: last >= first ? (last - first) / DAY_MS + 1 : 0 };
}

/** Whether the event takes place on a Saturday, a Sunday or both, and on no other day. */
export function isWithinWeekend({ startDate, endDate }: Pick<RegistrationForm, 'startDate' | 'endDate'>): boolean {
  const { days } = eventPeriodRange(startDate, endDate);
  const first = parseEventDay(startDate)?.getUTCDay();
  return (first === 6 && days <= 2 && days > 0) || (first === 0 && days === 1);
}

/** The days of an event from today on. */
export function daysLeft({ startDate, endDate }: Pick<RegistrationForm, 'startDate' | 'endDate'>, today: string) {
  const start = startDate < today ? today : startDate;
  return Array.from({ length: eventPeriodRange(start, endDate, today).days }, (_, place) => dayAfter(start, place));
}

/** A review takes up to two working days: what ends by then may never be seen. */
export function mayEndInReview(end: string, today = localEventDay()): boolean {
  let reviewed = today;
  for (let left = 2; left > 0; left -= isWeekend(reviewed) ? 0 : 1) reviewed = dayAfter(reviewed);
  return end <= reviewed;
}

/** Why the event can't take place on these days; empty where it can. */
export function periodRefusal({ startDate, endDate }: Pick<RegistrationForm, 'startDate' | 'endDate'>): string {
  if (!startDate && !endDate) return '진행 기간을 정해 주세요.';
  const { code } = eventPeriodRange(startDate, endDate);
  return code ? EVENT_PERIOD_MESSAGES[code] : '';
}

/** Whether an event can still begin on this day. */
export const canStartOn = (day: string, today = localEventDay()): boolean =>
  parseEventDay(day) !== null && day >= today;

/** A period of so many days, from the given start or, where an event can't begin then any more, from today. */
export function suggestEventPeriod(
  start: string,
  days: number,
  today = localEventDay(),
): { start: string; end: string } {
  if (!Number.isInteger(days) || days < 1 || days > LONGEST_PERIOD) throw new Error('PERIOD_DAYS_INVALID');
  const from = canStartOn(start, today) ? start : today;
  const first = parseEventDay(from);
  if (!first) throw new Error('PERIOD_START_INVALID');
  return { start: from, end: dayOf(new Date(first.getTime() + (days - 1) * DAY_MS)) };
}

/** Puts the dashes where they belong while a day is typed, also in place of 2026.10.01's dots. */
export function typedEventDay(text: string): string {
  const digits = text.replace(/\D/g, '');
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6, 8)].filter(Boolean).join('-');
}

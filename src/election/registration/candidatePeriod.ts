import { parseEventDay } from '@/eventForm/period/eventDays';

const NO_DAY = 'YYYY-MM-DD 형식의 실제 날짜를 입력해 주세요.';

/** What is wrong with the first day of a promotion, in the words beneath its field; empty when nothing is. */
export function startFault(start: string, today: string): string {
  if (!parseEventDay(start)) return NO_DAY;
  return start < today ? '오늘 이후 날짜를 선택해 주세요.' : '';
}

/** The same of the last one. */
export function endFault(start: string, end: string): string {
  if (!parseEventDay(end)) return NO_DAY;
  return parseEventDay(start) && end < start ? '종료일은 시작일 이후여야 합니다.' : '';
}

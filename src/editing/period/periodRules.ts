import { canStartOn } from '@/eventForm/period/eventDays';

export interface Period {
  start: string;
  end: string;
}

/** A last day that would come before the first has to be chosen anew. */
export const startOn = (start: string, { end }: Period): Period => ({ start, end: end < start ? '' : end });

/** The first day on which the event can end. */
export const earliestEnd = (start: string, today: string): string => (canStartOn(start, today) ? start : today);

/** Why the period can't stand; empty where it can. Days are written so that their texts have the calendar's order. */
export function editedPeriodRefusal({ start, end }: Period): string {
  if (!start) return '이벤트 시작일시를 입력해주세요.';
  if (!end) return '이벤트 종료일시를 입력해주세요.';
  return start > end ? '종료일시는 시작일시 이후로 입력해주세요.' : '';
}

import { isSameData } from '@/core/values/canonicalText';
import { closedDaysRefusal } from '@/eventForm/hours/eventHours';
import { canStartOn } from '@/eventForm/period/eventDays';
import { type Changes, type EditedEvent, withChange } from '../editor/editedEvent';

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

/** Why nobody could come on any of its days. What an event has run with so far holds up no change but that of its days. */
export function closedRefusal({ saved, changed }: Changes): string {
  const isSamePeriod = saved.startDate === changed.startDate && saved.endDate === changed.endDate;
  if (changed.election_mode || (isSamePeriod && closedDaysRefusal(saved))) return '';
  return closedDaysRefusal(changed);
}

/**
 * An event that is over, with a new period. `review` says what else changes with that, as a sentence to its advertiser: it
 * is then saved like any other change. Empty where the event can go on at once.
 */
export function extendPeriod(edited: EditedEvent, { start, end }: Period): { event: EditedEvent; review: string } {
  const period = { startDate: start, endDate: end };
  const event = withChange(edited, period);
  const isRetold = !isSameData(event.changed, { ...edited.changed, ...period });
  const reason = closedRefusal(event) || (isRetold ? '‘이벤트 특징’에 적힌 기간도 새 날짜로 고쳤어요.' : '');
  return { event, review: reason && `${reason}\n내용을 확인하고 ‘이벤트 수정완료’를 눌러 주세요.` };
}

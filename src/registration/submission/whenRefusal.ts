import type { RegistrationForm } from '../form/formFields';
import type { RegistrationKind } from '../funnel/stepOrder';
import { eventHoursReview } from '../hours/eventHours';
import { EVENT_PERIOD_MESSAGES, eventPeriodRange } from '../period/eventDays';
import { RegistrationRefusal } from './refusal';

/** Why it isn't clear yet when the event is on; null once it is. Whoever jumped to the last step was never asked. */
export function whenRefusal(form: RegistrationForm, kind: RegistrationKind): RegistrationRefusal | null {
  const { startDate, endDate } = form;
  const isCandidate = kind === 'election';
  const { code } = eventPeriodRange(startDate, endDate);
  // An event may have begun while its registration was put aside.
  if (code && code !== 'START_IN_PAST') {
    const unasked = `${isCandidate ? '홍보' : '이벤트'} 기간을 정해 주세요.`;
    return new RegistrationRefusal(startDate ? EVENT_PERIOD_MESSAGES[code] : unasked, { field: 'schedule' });
  }
  if (eventHoursReview(form).ready) return null;
  const hours = isCandidate ? '홍보 노출 시간' : '고객이 이용할 수 있는 시간';
  return new RegistrationRefusal(`${hours}을 정해 주세요.`, { field: 'hours' });
}

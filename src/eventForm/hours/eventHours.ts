import { withParticle } from '@/core/values/withParticle';
import type { RegistrationForm } from '../formFields';
import { daysLeft, isWeekend, isWithinWeekend, koreanTime, localEventDay } from '../period/eventDays';

export type EventHours = Pick<
  RegistrationForm,
  'openHour' | 'closeHour' | 'isAllday' | 'isHolidayWeekend' | 'weekendOpenHour' | 'weekendCloseHour'
>;

/** A time of the day, 00:00 to 23:59, with two digits each: so the texts have the order of the day. */
export const validEventTime = (value: unknown): boolean => /^([01]\d|2[0-3]):[0-5]\d$/.test(String(value ?? ''));

const isPair = (open: string, close: string) => validEventTime(open) && validEventTime(close);

function pairLabel(open: string, close: string): string {
  if (!isPair(open, close)) return '시간을 선택해 주세요';
  return `${open} – ${close}${close <= open ? ' (다음 날)' : ''}`;
}

/**
 * Open at the weekend alone. No field says that the other days are closed: they have no hours then, as those of a closed day
 * have none.
 */
export const isWeekendAlone = (hours: EventHours): boolean =>
  !hours.isAllday &&
  hours.isHolidayWeekend === true &&
  `${hours.openHour}${hours.closeHour}` === '' &&
  isPair(hours.weekendOpenHour, hours.weekendCloseHour);

export interface EventHoursReview {
  /** Whether customers can be told when to come. */
  ready: boolean;
  weekdayLabel: string;
  /** Empty where nobody has said whether the weekend is open. */
  weekendLabel: string;
}

export function eventHoursReview(hours: EventHours): EventHoursReview {
  const { openHour, closeHour, isAllday, isHolidayWeekend, weekendOpenHour, weekendCloseHour } = hours;
  const openWeekend = isAllday ? '24시간' : pairLabel(weekendOpenHour, weekendCloseHour);
  const closedWeekend = isHolidayWeekend === null ? '' : '휴무';
  return {
    ready:
      isWeekendAlone(hours) ||
      (isPair(openHour, closeHour) && (!isHolidayWeekend || isPair(weekendOpenHour, weekendCloseHour))),
    weekdayLabel: isAllday ? '24시간' : isWeekendAlone(hours) ? '휴무' : pairLabel(openHour, closeHour),
    weekendLabel: isHolidayWeekend ? openWeekend : closedWeekend,
  };
}

/** Why customers can't be told when to come; empty where they can. */
export const hoursRefusal = (hours: EventHours): string =>
  eventHoursReview(hours).ready ? '' : '고객이 이용할 수 있는 시간을 정해 주세요.';

type Opening = Pick<RegistrationForm, 'startDate' | 'endDate' | 'isHolidayWeekend'>;

/** Whether anybody can still come, on any day of the event. Open past midnight counts as open all evening. */
function opensAgain(event: Opening & EventHours): boolean {
  const now = new Date();
  const [today, time] = [localEventDay(now), koreanTime(now)];
  const isOpenAt = (open: string, close: string) => event.isAllday || close <= open || time < close;
  return daysLeft(event, today).some((day) => {
    if (!isWeekend(day)) {
      return !isWeekendAlone(event) && (day > today || isOpenAt(event.openHour, event.closeHour));
    }
    return event.isHolidayWeekend && (day > today || isOpenAt(event.weekendOpenHour, event.weekendCloseHour));
  });
}

/** Why nobody could come: of what takes place at the weekend alone, the hours of the other days say nothing. */
export function closedDaysRefusal(event: Opening & EventHours): string {
  if (isWithinWeekend(event) && !event.isHolidayWeekend) {
    return '이벤트가 주말에만 열려요. 주말에 이용할 수 있는 시간을 정해 주세요.';
  }
  return opensAgain(event)
    ? ''
    : '정한 기간에 이용할 수 있는 시간이 이미 지났어요. 진행 기간을 늘리거나 시간을 바꿔 주세요.';
}

/** Open at the weekend, at the hours of the other days. */
export const isWeekendSame = (hours: EventHours): boolean =>
  hours.isHolidayWeekend === true &&
  hours.weekendOpenHour === hours.openHour &&
  hours.weekendCloseHour === hours.closeHour;

/** What an answer changes. */
type Change = Partial<EventHours>;

/** New hours for the weekdays; a weekend that had the same ones goes with them. */
export function setWeekdays(hours: EventHours, openHour: string, closeHour: string, isAllday = false): Change {
  const isTaken = isWeekendSame(hours) || (isAllday && hours.isHolidayWeekend);
  return {
    isAllday,
    openHour,
    closeHour,
    ...(isTaken && { weekendOpenHour: openHour, weekendCloseHour: closeHour }),
  };
}

/** Keeps what the weekend has, or gives it the hours that the other days had. */
export function closeWeekdays({ openHour, closeHour, weekendOpenHour, weekendCloseHour }: EventHours): Change {
  const [open, close] = isPair(weekendOpenHour, weekendCloseHour)
    ? [weekendOpenHour, weekendCloseHour]
    : [openHour || '10:00', closeHour || '18:00'];
  return {
    ...{ isAllday: false, openHour: '', closeHour: '' },
    ...{ isHolidayWeekend: true, weekendOpenHour: open, weekendCloseHour: close },
  };
}

export const closeWeekend = (): Change => ({ isHolidayWeekend: false });

export const openWeekendAlike = ({ openHour, closeHour }: Pick<EventHours, 'openHour' | 'closeHour'>): Change => ({
  isHolidayWeekend: true,
  weekendOpenHour: openHour,
  weekendCloseHour: closeHour,
});

/** Hours that an advertiser has told of an event at the weekend are those of the weekend, unless they have said more. */
export const weekendAsTold = (told: Opening & Pick<EventHours, 'openHour' | 'closeHour'>): Change =>
  told.isHolidayWeekend === null && isWithinWeekend(told) ? openWeekendAlike(told) : {};

/** Asks for hours of the weekend's own, and keeps those that it has already. */
export function openWeekendApart(hours: EventHours): Change {
  const isNew = !hours.isHolidayWeekend || isWeekendSame(hours);
  return {
    isAllday: false,
    isHolidayWeekend: true,
    ...(isNew && { weekendOpenHour: '', weekendCloseHour: '' }),
  };
}

/** The hours in a sentence's words: "평일은 10:00부터 18:00까지, 주말과 공휴일은 휴무". */
export function tellHours(hours: EventHours): string {
  const { openHour, closeHour, isAllday, isHolidayWeekend, weekendOpenHour, weekendCloseHour } = hours;
  if (isWeekendAlone(hours)) return `주말과 공휴일만 ${weekendOpenHour}부터 ${weekendCloseHour}까지`;
  const weekdays = isAllday ? '평일은 24시간' : `평일은 ${openHour}부터 ${closeHour}까지`;
  const openWeekend = isAllday
    ? '주말과 공휴일도 24시간'
    : `주말과 공휴일은 ${weekendOpenHour}부터 ${weekendCloseHour}까지`;
  const weekend = isHolidayWeekend ? openWeekend : '주말과 공휴일은 휴무';
  return isHolidayWeekend === null ? weekdays : `${weekdays}, ${weekend}`;
}

/** What an advertiser hears who has stopped changing the hours. */
export const spokenHours = (hours: EventHours): string =>
  `지금 ${withParticle(tellHours(hours), '으로/로')} 선택했어요. 맞으면 다음 버튼을 눌러 주세요.`;

import {
  closeWeekend,
  type EventHours,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
} from '@/eventForm/hours/eventHours';

const TIME = /(오전|아침|새벽|오후|낮|저녁|밤)?\s*(\d{1,2})시(?!간)\s*(?:(반)|(\d{1,2})분)?/g;

/** Who opens at nine and closes at ten means ten in the evening. */
function timeOf([, part = '', hour, half, minutes = '0']: string[], isClosing: boolean): string {
  const isLate = /오후|낮|저녁|밤/.test(part) || (isClosing && part === '');
  const late = Number(hour) === 12 ? (/밤/.test(part) ? 0 : 12) : Number(hour) + 12;
  const early = part && !isLate && Number(hour) === 12 ? 0 : Number(hour);
  const hours = isLate && Number(hour) <= 12 ? late : early % 24;
  return [hours, half ? 30 : Number(minutes)].map((part) => String(part).padStart(2, '0')).join(':');
}

function pairIn(text: string): [open: string, close: string] | null {
  const [opening, closing, more] = [...text.matchAll(TIME)];
  if (!opening || !closing || more || !/부터|에서|~|까지/.test(text)) return null;
  return [timeOf(opening, false), timeOf(closing, true)];
}

function weekdaysIn(text: string, known: EventHours): Partial<EventHours> {
  if (/24\s*시간\s*(?:영업|운영|열|이에요|이요|입니다|해|$)/.test(text))
    return setWeekdays(known, '00:00', '00:00', true);
  const pair = pairIn(text);
  return pair ? setWeekdays(known, ...pair) : {};
}

function weekendIn(text: string, known: EventHours): Partial<EventHours> {
  if (/휴무|쉬|쉽니다|닫|안\s*(?:해|열|합)/.test(text)) return closeWeekend();
  if (/같|동일/.test(text) && known.openHour) return openWeekendAlike(known);
  const [weekendOpenHour, weekendCloseHour] = pairIn(text) ?? [];
  return weekendOpenHour ? { ...openWeekendApart(known), weekendOpenHour, weekendCloseHour } : {};
}

/** The opening hours that a sentence names. */
export function hoursIn(text: string, known: EventHours): Partial<EventHours> {
  const weekend = text.search(/주말|공휴일/);
  if (weekend < 0) return weekdaysIn(text, known);
  const weekdays = weekdaysIn(text.slice(0, weekend), known);
  return { ...weekdays, ...weekendIn(text.slice(weekend), { ...known, ...weekdays }) };
}

import type { EventTerms } from '@/core/wire/rest/eventFields';

/** `endDate` is a plain day, "2027-03-06". */
type Opening = Pick<
  EventTerms,
  'endDate' | 'isAllday' | 'openHour' | 'closeHour' | 'isHolidayWeekend' | 'weekendOpenHour' | 'weekendCloseHour'
>;

/** For how long after midnight an event's last evening goes on, in milliseconds: a bar that opens at six may close at two. */
export function lastNight(event: Opening): number {
  const { endDate, isAllday, isHolidayWeekend } = event;
  const isWeekend = [0, 6].includes(new Date(endDate).getUTCDay());
  if (isAllday || (isWeekend && isHolidayWeekend === false)) return 0;
  // A weekend of which nothing is told is like the other days.
  const hasOwnHours = isWeekend && event.weekendOpenHour && event.weekendCloseHour;
  const open = hasOwnHours ? event.weekendOpenHour : event.openHour;
  const close = hasOwnHours ? event.weekendCloseHour : event.closeHour;
  const [, hours, minutes] = /^(\d\d):(\d\d)/.exec(close ?? '') ?? [];
  return open && close && hours && close <= open ? (Number(hours) * 60 + Number(minutes)) * 60_000 : 0;
}

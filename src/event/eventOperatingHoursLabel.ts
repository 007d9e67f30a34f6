const TIME = /^([01]\d|2[0-3]):[0-5]\d(:[0-5]\d)?$/;

/** "09:00 ~ 21:00"; whatever isn't plainly two times has to be asked for. */
export function eventOperatingHoursLabel(
  open: string,
  close: string,
  allDay = false,
  allDayLabel = '24시간 운영',
): string {
  if (allDay) return allDayLabel;
  const times = [open.trim(), close.trim()];
  return times.every((time) => TIME.test(time)) ? times.join(' ~ ') : '운영시간 확인 필요';
}

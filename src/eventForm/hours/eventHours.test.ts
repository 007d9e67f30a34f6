/*
 * Checks the rules by which weekday and weekend hours depend on each other, and how they are
 * labelled and spoken. The functions return partial changes, so the helpers merge each one over
 * the hours it was computed from, and longer cases chain several such steps.
 */
import {
  closedDaysRefusal,
  closeWeekdays,
  closeWeekend,
  type EventHours,
  eventHoursReview,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
  spokenHours,
  validEventTime,
} from './eventHours';

/**
 * Null means that the weekend is unanswered, which differs from false, a closed weekend: the first
 * has an empty label, the second 휴무.
 */
const EMPTY: EventHours = {
  openHour: '',
  closeHour: '',
  isAllday: false,
  isHolidayWeekend: null,
  weekendOpenHour: '',
  weekendCloseHour: '',
};

const withWeekdays = (hours: EventHours, ...change: [string, string, boolean?]): EventHours => ({
  ...hours,
  ...setWeekdays(hours, ...change),
});
const withSameWeekend = (hours: EventHours): EventHours => ({ ...hours, ...openWeekendAlike(hours) });
const withOwnWeekend = (hours: EventHours): EventHours => ({ ...hours, ...openWeekendApart(hours) });
const DAYTIME = withWeekdays(EMPTY, '09:00', '18:00');
const weekendOf = ({ weekendOpenHour, weekendCloseHour }: EventHours) => [weekendOpenHour, weekendCloseHour];

// The pattern covers the whole text, so a trailing space fails, and undefined is tested as an
// empty text.
test('a time has two digits for an hour and a minute that exist', () => {
  expect(['00:00', '23:59'].every(validEventTime)).toBe(true);
  expect(['9:00', '24:00', '12:60', '0900', '09:00 ', '', undefined].some(validEventTime)).toBe(false);
});

// A closing time at or before the opening one belongs to the next day: 02:00 sorts before 22:00,
// and 09:00 equals 09:00. Comparing texts works only with two digits, so 9:00 counts as not
// chosen.
test.each<[string, EventHours, ready: boolean, weekday: string, weekend: string]>([
  ['nothing chosen', EMPTY, false, '시간을 선택해 주세요', ''],
  ['daytime', DAYTIME, true, '09:00 – 18:00', ''],
  ['into the night', withWeekdays(EMPTY, '22:00', '02:00'), true, '22:00 – 02:00 (다음 날)', ''],
  ['once around the clock', withWeekdays(EMPTY, '09:00', '09:00'), true, '09:00 – 09:00 (다음 날)', ''],
  ['all day', withWeekdays(EMPTY, '00:00', '00:00', true), true, '24시간', ''],
  ['a closed weekend', { ...DAYTIME, ...closeWeekend() }, true, '09:00 – 18:00', '휴무'],
  ['an own weekend still to choose', withOwnWeekend(DAYTIME), false, '09:00 – 18:00', '시간을 선택해 주세요'],
  ['a time of an old draft', { ...DAYTIME, openHour: '9:00' }, false, '시간을 선택해 주세요', ''],
])('%s', (_name, hours, ready, weekdayLabel, weekendLabel) =>
  expect(eventHoursReview(hours)).toEqual({ ready, weekdayLabel, weekendLabel }),
);

// Own hours survive new weekday hours and a second press on own hours, but not all day, which
// overwrites them with 00:00.
test('a weekend with the hours of the weekdays follows them, one with its own keeps them', () => {
  expect(weekendOf(withWeekdays(withSameWeekend(DAYTIME), '10:00', '20:00'))).toEqual(['10:00', '20:00']);
  const own = { ...withOwnWeekend(DAYTIME), weekendOpenHour: '11:00', weekendCloseHour: '15:00' };
  expect(weekendOf(withWeekdays(own, '10:00', '20:00'))).toEqual(['11:00', '15:00']);
  expect(weekendOf(withOwnWeekend(own))).toEqual(['11:00', '15:00']);
  expect(weekendOf(withWeekdays(own, '00:00', '00:00', true))).toEqual(['00:00', '00:00']);
});

test('a shop that opens at the weekend alone claims no other hours', () => {
  // The weekend has no hours yet, so it inherits 09:00 to 18:00 from the weekdays, which are
  // emptied.
  const alone = { ...DAYTIME, ...closeWeekdays(DAYTIME) };
  expect(eventHoursReview(alone)).toEqual({ ready: true, weekdayLabel: '휴무', weekendLabel: '09:00 – 18:00' });
  expect(spokenHours(alone)).toContain('주말과 공휴일만 09:00부터 18:00까지');
  // 2099-03-02 is a Monday, so the first period ends on Friday and is refused, while the second
  // reaches Saturday. Days this far ahead keep the current time out of the result.
  const days = (startDate: string, endDate: string) => closedDaysRefusal({ ...alone, startDate, endDate });
  expect([days('2099-03-02', '2099-03-06') !== '', days('2099-03-02', '2099-03-07')]).toEqual([true, '']);
  expect(weekendOf(withWeekdays(alone, '10:00', '20:00'))).toEqual(['09:00', '18:00']);
});

// Closing changes only the flag and leaves 09:00 to 18:00 in place; asking for own hours
// afterwards clears them. Leaving all day drops the flag but keeps the weekday 00:00.
test('a closed weekend begins anew, and hours of its own end the day without end', () => {
  const closed = { ...withSameWeekend(DAYTIME), ...closeWeekend() };
  expect(weekendOf(closed)).toEqual(['09:00', '18:00']);
  expect(weekendOf(withOwnWeekend(closed))).toEqual(['', '']);
  expect(withOwnWeekend(withWeekdays(EMPTY, '00:00', '00:00', true))).toMatchObject({
    isAllday: false,
    openHour: '00:00',
  });
});

test('the hours are read out as they are told', () => {
  expect(spokenHours(DAYTIME)).toMatch('지금 평일은 09:00부터 18:00까지로 선택했어요.');
  const closed = { ...DAYTIME, ...closeWeekend() };
  expect(spokenHours(closed)).toMatch('지금 평일은 09:00부터 18:00까지, 주말과 공휴일은 휴무로 선택했어요.');
  // Both pairs are empty at first and so count as the same, and the weekend goes along to all day.
  const always = withWeekdays(withSameWeekend(EMPTY), '00:00', '00:00', true);
  expect(spokenHours(always)).toMatch('지금 평일은 24시간, 주말과 공휴일도 24시간으로 선택했어요.');
});

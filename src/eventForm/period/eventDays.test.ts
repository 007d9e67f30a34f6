import { eventPeriodRange, localEventDay, parseEventDay, suggestEventPeriod, typedEventDay } from './eventDays';

const TODAY = '2026-09-05';

test('only days of the calendar are days', () => {
  expect(parseEventDay('2024-02-29')).toEqual(new Date('2024-02-29T00:00:00Z'));
  for (const text of ['2025-02-29', '2026-04-31', '2026-13-01', '2026-00-10', '2026-1-5', '2026.01.05', '']) {
    expect(parseEventDay(text)).toBeNull();
  }
});

test('after midnight in Korea it is the new day, while it is still the old one in London', () =>
  expect(localEventDay(new Date('2026-12-31T15:00:00Z'))).toBe('2027-01-01'));

test.each([
  [TODAY, TODAY, null, 1],
  ['', '', 'START_REQUIRED', 0],
  [TODAY, '2026-1', 'END_REQUIRED', 0],
  ['2026-09-01', '2026-09-10', 'START_IN_PAST', 10],
  ['2026-10-10', '2026-10-09', 'END_BEFORE_START', 0],
  ['2026-12-31', '2027-03-01', null, 61],
])('from "%s" to "%s": %s, %i days', (start, end, code, days) =>
  expect(eventPeriodRange(start, end, TODAY)).toEqual({ valid: code === null, code, days }),
);

test.each([
  ['2026-10-01', 30, '2026-10-01', '2026-10-30'],
  ['2027-01-31', 30, '2027-01-31', '2027-03-01'],
  ['2028-02-23', 7, '2028-02-23', '2028-02-29'],
  ['2026-09-04', 1, TODAY, TODAY],
  ['2026-1', 14, TODAY, '2026-09-18'],
])('from "%s" on %i days are %s to %s', (from, days, start, end) =>
  expect(suggestEventPeriod(from, days, TODAY)).toEqual({ start, end }),
);

test.each([0, 367, 1.5])('no event lasts %d days', (days) =>
  expect(() => suggestEventPeriod(TODAY, days, TODAY)).toThrow('PERIOD_DAYS_INVALID'),
);

test.each([
  ['2026', '2026'],
  ['20261', '2026-1'],
  ['2026100', '2026-10-0'],
  ['2026.10.01', '2026-10-01'],
  ['2026-10-019', '2026-10-01'],
])('typing %s writes %s', (typed, written) => expect(typedEventDay(typed)).toBe(written));

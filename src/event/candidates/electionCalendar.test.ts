/*
 * Pins the calendar's turning points to midnight in Korea, whatever zone the tests run in.
 */
import { countdownLabel, resolveApiSource } from './electionCalendar';

// Days round up: at 23:59 on 1 June, 24 hours and one minute remain, hence D-2.
test.each([
  ['2026-06-01T23:59+09:00', 'D-2'],
  ['2026-06-02T00:00+09:00', 'D-1'],
  ['2026-06-03T00:00+09:00', 'D-DAY'],
  ['2026-06-03T23:59+09:00', 'D-DAY'],
  ['2026-06-04T00:00+09:00', '선거 종료'],
])('%s is %s', (time, label) => expect(countdownLabel(Date.parse(time))).toBe(label));

test('the commission tells of registered candidates from one moment on', () => {
  const change = Date.parse('2026-05-13T00:00+09:00');
  expect([change - 1, change].map((time) => resolveApiSource(new Date(time)))).toEqual(['preliminary', 'registered']);
});

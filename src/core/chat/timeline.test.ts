/*
 * Checks the Korean clock text of the present moment, the count of unread messages, and which
 * times from a server can be read.
 */
import { countTotalChat, readChatTime, setTodayTime } from './timeline';

afterEach(() => jest.useRealTimers());

test.each([
  ['00:07', '오전 0:07'],
  ['09:03', '오전 9:03'],
  ['12:00', '오후 12:00'],
  ['23:59', '오후 11:59'],
])('%s is shown as %s', (clock, time) => {
  // The offset pins the moment to Korean time: 00:07 there is 15:07 UTC on the 4th, yet the date
  // must be the 5th.
  jest.useFakeTimers({ now: new Date(`2027-03-05T${clock}:00+09:00`) });
  expect(setTodayTime()).toEqual({ time, date: { year: 2027, month: 3, day: 5 } });
});

test('the badge counts the unread messages of all rooms', () => {
  expect(countTotalChat({ one: ['a', 'b'], other: ['c', 'd', 'e'] })).toBe(5);
  expect(countTotalChat(undefined)).toBe(0);
});

test('a message keeps its time where a server writes the day’s numbers as text', () => {
  const date = { year: 2027, month: 1, day: 9 };
  expect(readChatTime({ time: '오후 3:07', date: { year: '2027', month: '1', day: 9 } })).toEqual({
    time: '오후 3:07',
    date,
  });
  // A missing date and a time that isn't text both give null.
  expect([readChatTime({ time: '오후 3:07' }), readChatTime({ time: {}, date })]).toEqual([null, null]);
});

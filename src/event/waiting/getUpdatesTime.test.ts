/*
 * Checks the wording of elapsed time and the count of link inputs.
 */
import { getNullArrayLength } from './getNullArrayLength';
import { getUpdatesTime } from './getUpdatesTime';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
// The extra 500 ms make sure that a whole unit is reached; 45 days round down to one month of 30.
test.each([
  [-MINUTE, '방금 전'],
  [1.5 * MINUTE, '1분 전'],
  [5 * 60 * MINUTE, '5시간 전'],
  [45 * DAY, '1달 전'],
  [400 * DAY, '1년 전'],
])('%d ms ago is "%s"', (elapsed, text) => expect(getUpdatesTime(new Date(Date.now() - elapsed - 500))).toBe(text));

test('what is no date was just now', () => expect(getUpdatesTime('?')).toBe('방금 전'));

test('a link needs an input as soon as its advertiser has opened one', () => {
  expect(
    [
      [null, null, null],
      [null, '', null],
      ['a', 'b', 'c'],
    ].map(getNullArrayLength),
  ).toEqual([0, 2, 3]);
});

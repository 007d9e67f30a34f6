/*
 * Checks the length and the wording of the pause against a fixed time, without a real clock.
 */
import { pauseLeft, pauseText } from './pinPause';

const AT = 1_000_000;

// Seven wrong PINs give 30,000 × 2² = 120,000 ms; 500 meet the one-hour cap.
test.each([
  [4, 0, 0],
  [5, 0, 30_000],
  [5, 20_000, 10_000],
  [5, 30_000, 0],
  [7, 0, 120_000],
  [500, 0, 3_600_000],
  // The phone's clock was set back.
  [5, -86_400_000, 30_000],
])('after %d wrong PINs, %d ms ago, the next one waits for %d ms', (count, ago, left) =>
  expect(pauseLeft({ count, at: AT }, AT + ago)).toBe(left),
);

test('the pause is told in steps', () => {
  expect([29_001, 9_000, 60_000, 61_000].map((left) => /\d+[초분]/.exec(pauseText(left))?.[0])).toEqual([
    '30초',
    '10초',
    '60초',
    '2분',
  ]);
});

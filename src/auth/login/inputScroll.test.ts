/*
 * Checks signupInputScrollTarget by laying small changes over one shared place; the expected
 * number is the new scroll offset, null means no scrolling.
 */
import { signupInputScrollTarget } from './inputScroll';

/**
 * Room runs from 108 to 460; the input ends at 536, 76 too low, so 50 becomes 126.
 */
const place = { inputY: 480, inputHeight: 56, viewportY: 100, viewportHeight: 600, offsetY: 50, keyboardTop: 500 };

test.each<[string, Partial<typeof place>, number | null]>([
  ['behind the keyboard moves up', {}, 126],
  ['whose hint lies behind the keyboard moves up', { inputY: 424 }, 70],
  ['in sight stays', { inputY: 300 }, 50],
  ['without a keyboard stays', { keyboardTop: undefined }, 50],
  ['above the view moves down', { inputY: 90 }, 32],
  ['near the start of the page stops there', { inputY: 90, offsetY: 10 }, 0],
  ['taller than the room shows its top', { inputHeight: 900 }, 422],
  ['without any room stays', { keyboardTop: 120 }, null],
  ['that could not be measured stays', { inputY: Number.NaN }, null],
])('an input %s', (_case, change, target) => {
  expect(signupInputScrollTarget({ ...place, ...change })).toBe(target);
});

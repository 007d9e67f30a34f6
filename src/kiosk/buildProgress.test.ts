/*
 * Pins down the numbers, counts and marks an owner sees while a kiosk is built, and how step
 * numbers are brought into the range of the step texts.
 */
import { type BuildPhase, buildProgress, type ImageGenProgress } from './buildProgress';
import { kioskStepCopy, kioskStepPresentation } from './intake/kioskStepCopy';

// Scanning for 7 s gives 12 + 3 × 7 = 33 percent; 3 of 12 photos give 35 + 12.5 = 47.5, rounded to
// 48. A total of 0 falls back to 40 instead of being divided by.
test.each<[BuildPhase, number, number, ImageGenProgress | undefined, number, number, string]>([
  ['scanning', 0, 0, undefined, 12, 14, ''],
  ['scanning', 7, 10, undefined, 33, 11, ''],
  ['scanning', 60, 11, undefined, 34, 17, ''],
  ['building', 9, 25, { done: 3, total: 12 }, 48, 21, '3 / 12'],
  ['building', 9, 25, { done: 0, total: 0 }, 40, 24, ''],
  ['preparing', 20, 10, undefined, 99, 1, ''],
  ['complete', 20, 10, undefined, 100, 0, ''],
  ['error', 2, 10, undefined, 100, 0, ''],
])('%s after %i s with %i menus', (phase, seconds, menuCount, images, percent, secondsLeft, count) => {
  expect(buildProgress(phase, seconds, { menuCount, images })).toMatchObject({ percent, secondsLeft, count });
});

test('a stage that is done is ticked, and the last one stands for all that follows the photos', () => {
  const marks = (phase: BuildPhase) => buildProgress(phase, 0).stages.map(({ mark }) => mark);
  expect([marks('scanning'), marks('building'), marks('error')]).toEqual([
    ['●', '○', '○'],
    ['✓', '●', '○'],
    ['✓', '✓', '●'],
  ]);
});

// 0, -3 and a word are told as the first step, 9 as the fifth. `toBe` demands the very entry of
// the list, not a copy.
test.each([
  [0, 1],
  [-3, 1],
  [9, 5],
  ['3', 3],
  ['셋', 1],
])('step %p is told as step %i', (step, told) => {
  expect(kioskStepCopy(step)).toBe(kioskStepPresentation[told - 1]);
});

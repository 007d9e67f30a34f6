/*
 * Checks which pictures are shown, how long each one stays and its role, and that the scenes add
 * up to the whole duration.
 */
import { previewMediaTimeline } from './mediaTimeline';

const pictures = (count: number) => Array.from({ length: count }, (_, index) => `https://cdn.kr/${index}.png`);

// `undefined` takes the default of 20,000 ms. Repeated and blank addresses leave two of five
// pictures, and twenty are cut to ten.
test.each([
  [pictures(1), undefined, [20000], 'closing'],
  [pictures(3), undefined, [6666, 6666, 6668], 'intro benefit closing'],
  [[...pictures(2), ...pictures(2), ' '], undefined, [10000, 10000], 'intro closing'],
  [pictures(20), 30000, Array(10).fill(3000), `intro ${'benefit '.repeat(8)}closing`],
  [[], undefined, [], ''],
])('%j in %s ms', (images, minimum, durations, roles) => {
  const { durationMs, scenes } = previewMediaTimeline(images, minimum);
  expect(scenes.map((scene) => scene.durationMs)).toEqual(durations);
  expect(scenes.map((scene) => scene.role).join(' ')).toBe(roles);
  expect(durationMs).toBe(durations.reduce((sum, duration) => sum + duration, 0));
});

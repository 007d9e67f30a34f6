/*
 * Checks how a told story is laid over new pictures, whose addresses come as an object or as plain
 * strings.
 */
import { alignConsumerMediaStory } from './alignConsumerMediaStory';

const pictures = (count: number) => Array.from({ length: count }, (_, index) => `https://cdn.kr/${index}.png`);

test('a story keeps its length and its headline, and every picture must be seen', () => {
  const told = {
    durationMs: 40000,
    scenes: [{ headlineText: '오늘만', motion: 'zoom' }],
    completionPolicy: { skippable: false },
  };
  // Four pictures share the 40000 ms, 10000 each. The only told scene lends its motion to the
  // later ones, but not its headline.
  const story = alignConsumerMediaStory(told, [{ uri: 'https://cdn.kr/a.png' }, ...pictures(3)]);
  expect(story.scenes).toMatchObject([
    { imageUrl: 'https://cdn.kr/a.png', durationMs: 10000, headlineText: '오늘만', motion: 'zoom' },
    ...Array(3).fill({ durationMs: 10000, headlineText: '', motion: 'zoom' }),
  ]);
  expect(story.completionPolicy).toMatchObject({
    skippable: false,
    minimumViewedSceneCount: 4,
    minimumElapsedRatio: 1,
  });
  // Without pictures the same object comes back, not a copy.
  expect(alignConsumerMediaStory(told, [])).toBe(told);
});

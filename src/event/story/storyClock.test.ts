/*
 * These tests drive the story's clock by hand, with no timers or rendering. Runs are plain values:
 * every `tick` or `pictureArrived` returns the next one, which the tests pass on or compare.
 */
import { canComplete, formatRemainingTime, pictureArrived, STORY_START, type StoryRun, tick } from './storyClock';
import { normalizeAdvertisementStory } from './storyModel';

/**
 * The fields go into every scene and into the story itself, so one argument can set an `imageUrl`
 * for the scenes or a `continuousNarrationText` for the whole.
 */
const story = (fields: object = {}, ...roles: string[]) =>
  normalizeAdvertisementStory({ scenes: roles.map((role) => ({ role, ...fields })), ...fields });

/** Lets a story play, with a voice that talks for so long in each scene, and answers when each scene began. */
function playThrough(told: ReturnType<typeof story>, voiceMs = 0) {
  let run = STORY_START;
  const begins = [0];
  let ms = 0;
  // The limit ends the loop even if a story never finishes, so that the test fails instead of
  // hanging.
  while (!run.isOver && ms < 120_000) {
    // A voice that runs through is measured against the whole story, others against their scene.
    // The 100 ms of the coming tick are included: with 5000 ms of voice, the tick from 4900 to
    // 5000 already finds it silent.
    const talked = (told.continuousNarrationText ? ms : run.sceneMs) + 100;
    const moved: StoryRun = tick(run, told, 100, talked < voiceMs);
    ms += 100;
    if (moved.scene !== run.scene) begins.push(ms);
    run = moved;
  }
  // The last number is when the story ended, not the start of a scene.
  return [...begins, ms];
}

const ROLES = ['intro', 'benefit', 'closing'];

// The endless voice shows the limit on waiting: 3000 ms of scene and 20,000 of patience make
// 23,000 for each.
test.each([
  ['scenes follow the clock', {}, 0, [0, 3000, 6000, 9000]],
  ['the last scene stays until a longer story is over', { durationMs: 4000 }, 0, [0, 4000, 8000, 12_000]],
  ['a scene waits for its own words', {}, 5000, [0, 5000, 10_000, 15_000]],
  [
    'only the last scene waits for words that run through',
    { continuousNarrationText: '가' },
    12_000,
    [0, 3000, 6000, 12_000],
  ],
  ['a voice that never ends holds no scene for ever', {}, Number.POSITIVE_INFINITY, [0, 23_000, 46_000, 69_000]],
])('%s', (_, fields, voiceMs, begins) => expect(playThrough(story(fields, ...ROLES), voiceMs)).toEqual(begins));

test('time waits for a picture, until the picture counts as broken', () => {
  const told = story({ imageUrl: 'https://cdn.kr/a.png' }, ...ROLES);
  let run = tick(STORY_START, told, 400, false);
  expect(run.storyMs).toBe(0);
  // A tick of 60,000 ms moves the story by only 450, the longest step allowed.
  expect(tick(pictureArrived(run, 0, 'shown'), told, 60_000, false).storyMs).toBe(450);
  // The first tick waited 400 ms already and this loop adds 49 more, so the wait reaches exactly
  // 20,000.
  for (let waited = 400; waited < 20_000; waited += 400) run = tick(run, told, 400, false);
  expect(run.pictures).toEqual({ 0: 'broken' });
});

// Without the benefit scene two scenes and both needed roles remain, which is enough. Without the
// closing one the rule fails.
test('a story whose needed scenes are broken or missing can never count as watched', () => {
  const told = story({}, ...ROLES);
  expect(canComplete(told, STORY_START)).toBe(true);
  expect(canComplete(told, pictureArrived(STORY_START, 1, 'broken'))).toBe(true);
  expect(canComplete(told, pictureArrived(STORY_START, 2, 'broken'))).toBe(false);
  expect(canComplete(story({}, 'intro', 'benefit'), STORY_START)).toBe(false);
});

test.each([
  [65_000, '1:05'],
  [400, '0:01'],
  [-200, '0:00'],
])('%s ms are left as %s', (ms, text) => expect(formatRemainingTime(ms)).toBe(text));

/*
 * These tests pin the defaults that fill in a story, a scene and a completion policy. They matter
 * because the player and its clock read the results without checking them again.
 */
import { normalizeAdvertisementStory, normalizeCompletionPolicy, normalizeScene } from './storyModel';

// With no scenes to add up, the length is that of one usual scene, and both usual roles stay
// required.
test('a story with nothing in it still has a definite length and rule', () => {
  expect(normalizeAdvertisementStory(undefined)).toEqual({
    storyVersion: 'unknown',
    eventId: null,
    durationMs: 3000,
    continuousNarrationText: '',
    scenes: [],
    completionPolicy: {
      minimumViewedSceneCount: 2,
      requiredRoles: ['intro', 'closing'],
      minimumElapsedRatio: 0.85,
      closingSceneRequired: true,
      skippable: false,
    },
  });
});

// A picture address must be text, a crop scale must exceed 1, and the id and order come from the
// place, counted from 1.
test('odd fields of a scene take their usual values', () => {
  expect(normalizeScene({ imageUrl: 7, cropScale: 0.8, durationMs: 'soon', motion: { type: 'ZOOM_IN' } }, 1)).toEqual({
    sceneId: 'scene_2',
    order: 2,
    role: '',
    imageUrl: null,
    cropScale: 1,
    mediaType: 'image',
    durationMs: 3000,
    motion: { type: 'zoom_in', intensity: 'subtle' },
    transition: { type: 'cross_fade', durationMs: 200 },
    headlineText: '',
    supportingText: '',
    captionText: '',
    narrationText: '',
  });
  const scenes = [{ durationMs: 2000 }, {}];
  // A length of 0 counts as not given, so the scenes are added up: 2000 and the usual 3000.
  expect(normalizeAdvertisementStory({ scenes, durationMs: 0 }).durationMs).toBe(5000);
  expect(normalizeAdvertisementStory({ scenes, durationMs: '9000' }).durationMs).toBe(9000);
});

/**
 * There is no closing scene here, so the first case below asks only for `intro`.
 */
const scenes = ['intro', 'benefit'].map((role, place) => normalizeScene({ role }, place));

// A ratio of 1 is kept while 1.2 falls back to 0.85. The count of 5 stands although there are two
// scenes, and the text "false" doesn't lift the need for a closing scene.
test.each([
  [undefined, { requiredRoles: ['intro'], minimumViewedSceneCount: 2, minimumElapsedRatio: 0.85 }],
  [{ requiredRoles: [] }, { requiredRoles: [] }],
  [{ requiredRoles: ['media'] }, { requiredRoles: ['media'] }],
  [
    { minimumViewedSceneCount: 5, minimumElapsedRatio: 1.2 },
    { minimumViewedSceneCount: 5, minimumElapsedRatio: 0.85 },
  ],
  [
    { minimumElapsedRatio: 1, closingSceneRequired: 'false' },
    { minimumElapsedRatio: 1, closingSceneRequired: true },
  ],
])('the policy %j becomes %j', (policy, read) => expect(normalizeCompletionPolicy(policy, scenes)).toMatchObject(read));

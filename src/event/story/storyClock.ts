import type { AdvertisementStory } from './storyModel';

/** One showing of a story, counted only while it really plays. */
export interface StoryRun {
  scene: number;
  sceneMs: number;
  storyMs: number;
  /** How long the scene has waited for its picture. */
  waitedMs: number;
  /** What became of the scenes' pictures, by the place of the scene. */
  pictures: Readonly<Record<number, 'shown' | 'broken'>>;
  isOver: boolean;
}

export const STORY_START: StoryRun = { scene: 0, sceneMs: 0, storyMs: 0, waitedMs: 0, pictures: {}, isOver: false };

/** A tick that comes late must not make the story jump. */
const LONGEST_STEP_MS = 450;
/** How long a scene waits for a picture that doesn't come, or for a voice that never reports its end. */
export const PATIENCE_MS = 20_000;

export const pictureArrived = (run: StoryRun, scene: number, picture: 'shown' | 'broken'): StoryRun => ({
  ...run,
  pictures: { ...run.pictures, [scene]: picture },
});

function nextScene(run: StoryRun, story: AdvertisementStory): StoryRun {
  if (run.scene === story.scenes.length - 1) return { ...run, isOver: true };
  return { ...run, scene: run.scene + 1, sceneMs: 0, waitedMs: 0 };
}

export function tick(run: StoryRun, story: AdvertisementStory, passedMs: number, isNarrating: boolean): StoryRun {
  const scene = story.scenes[run.scene];
  if (!scene || run.isOver) return run;
  const step = Math.min(passedMs, LONGEST_STEP_MS);
  if (scene.imageUrl && !run.pictures[run.scene]) {
    const waitedMs = run.waitedMs + step;
    return waitedMs < PATIENCE_MS ? { ...run, waitedMs } : pictureArrived(run, run.scene, 'broken');
  }
  const moved = { ...run, sceneMs: run.sceneMs + step, storyMs: run.storyMs + step };
  const isLast = run.scene === story.scenes.length - 1;
  const sceneOver = moved.sceneMs - scene.durationMs;
  // The last scene stays until the whole story's time is over.
  const over = isLast ? Math.min(sceneOver, moved.storyMs - story.durationMs) : sceneOver;
  const waitsForVoice = isNarrating && (isLast || !story.continuousNarrationText) && over < PATIENCE_MS;
  return over < 0 || waitsForVoice ? moved : nextScene(moved, story);
}

/**
 * Whether the story can still count as watched. A scene ends only after its whole time, so whoever reaches the end has
 * seen every scene but those with a broken picture: the end needs no other count than this one.
 */
export function canComplete({ scenes, completionPolicy }: AdvertisementStory, { pictures }: StoryRun): boolean {
  const seen = scenes.filter((_, place) => pictures[place] !== 'broken');
  const roles = new Set(seen.map((scene) => scene.role));
  return (
    new Set(seen.map((scene) => scene.sceneId)).size >= completionPolicy.minimumViewedSceneCount &&
    completionPolicy.requiredRoles.every((role) => roles.has(role)) &&
    (!completionPolicy.closingSceneRequired || roles.has('closing'))
  );
}

export const progressOf = (run: StoryRun, story: AdvertisementStory): number =>
  Math.min(1, run.storyMs / story.durationMs);

/** What is left of the story, as 1:05. */
export function formatRemainingTime(milliseconds: number): string {
  const seconds = Math.max(0, Math.ceil(milliseconds / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

/*
 * Turns data of unknown shape into a story whose fields all have usable values.
 * `normalizeAdvertisementStory` reads the scenes first, because the default length is their sum
 * and the completion policy depends on their number and roles. Nothing is rejected: a value that
 * is missing or out of range is replaced by a default.
 */
import { isRow, numberOf, readList, readRecord, readText, textOf } from '@/core/values/read';

/**
 * Every field is set once `normalizeScene` has run; only the picture can be missing, as null.
 */
export interface AdvertisementScene {
  sceneId: string;
  order: number;
  /** "intro", "benefit", "media" or "closing"; a story may name others. */
  role: string;
  imageUrl: string | null;
  /**
   * At least 1, so a picture is never shrunk.
   */
  cropScale: number;
  mediaType: string;
  durationMs: number;
  /**
   * The type is in lower case, as the lookup of motions expects.
   */
  motion: { type: string; intensity: string };
  transition: { type: string; durationMs: number };
  headlineText: string;
  supportingText: string;
  captionText: string;
  narrationText: string;
}

/** What a member must have seen for the story to count as watched. */
export interface AdvertisementCompletionPolicy {
  /**
   * Counts distinct scene ids, so scenes that share one count once.
   */
  minimumViewedSceneCount: number;
  requiredRoles: string[];
  /**
   * Above 0 and at most 1.
   */
  minimumElapsedRatio: number;
  /**
   * Holds even if `requiredRoles` doesn't name the closing scene.
   */
  closingSceneRequired: boolean;
  skippable: boolean;
}

export interface AdvertisementStory {
  storyVersion: string;
  /**
   * Passed on as received, or null.
   */
  eventId: unknown;
  /**
   * May differ from the sum of the scenes, since a length given by the story wins.
   */
  durationMs: number;
  /** Spoken once over all scenes, in place of what the scenes say themselves. */
  continuousNarrationText: string;
  scenes: AdvertisementScene[];
  completionPolicy: AdvertisementCompletionPolicy;
}

const SCENE_MS = 3000;
const FADE_MS = 200;

/**
 * The limit itself is excluded: with a least of 0, a duration of 0 gives the default.
 */
function above(least: number, value: unknown, otherwise: number): number {
  const number = numberOf(value);
  return number !== null && number > least ? number : otherwise;
}

export function normalizeScene(scene: unknown, place: number): AdvertisementScene {
  // Anything that isn't a row is read as an empty one, so even a null in the list becomes a scene,
  // without a picture.
  const row = isRow(scene) ? scene : {};
  const motion = readRecord(row, 'motion');
  const transition = readRecord(row, 'transition');
  // The place counts from 0, so the first scene without an id becomes `scene_1` with order 1. A
  // blank picture address becomes null, which lets the clock run without waiting for a picture.
  return {
    sceneId: readText(row, 'sceneId') || `scene_${place + 1}`,
    order: above(0, row.order, place + 1),
    role: readText(row, 'role'),
    imageUrl: (typeof row.imageUrl === 'string' && row.imageUrl.trim()) || null,
    cropScale: above(1, row.cropScale, 1),
    mediaType: readText(row, 'mediaType').toLowerCase() || 'image',
    durationMs: above(0, row.durationMs, SCENE_MS),
    motion: {
      type: readText(motion, 'type').toLowerCase() || 'still',
      intensity: readText(motion, 'intensity') || 'subtle',
    },
    transition: {
      type: readText(transition, 'type') || 'cross_fade',
      durationMs: above(0, transition?.durationMs, FADE_MS),
    },
    headlineText: readText(row, 'headlineText'),
    supportingText: readText(row, 'supportingText'),
    captionText: readText(row, 'captionText'),
    narrationText: readText(row, 'narrationText'),
  };
}

/** Asks for the roles that the story really has. When it has none of them, all stay: such a story can't be completed. */
function rolesToSee(declared: unknown, scenes: AdvertisementScene[]): string[] {
  // A declared list replaces the usual roles even if it is empty, and then no role is asked for.
  // Entries that aren't text or are blank are dropped.
  const wanted = Array.isArray(declared)
    ? declared.filter((role): role is string => typeof role === 'string' && role.trim() !== '')
    : ['intro', 'closing'];
  // Roles must match exactly. From `intro` and `closing`, a story that has only an `intro` scene
  // is left with `intro`.
  const present = wanted.filter((role) => scenes.some((scene) => scene.role === role));
  return present.length > 0 ? present : wanted;
}

/**
 * Needs the scenes already normalized, as it compares their roles.
 */
export function normalizeCompletionPolicy(
  policy: unknown,
  scenes: AdvertisementScene[],
): AdvertisementCompletionPolicy {
  const row = isRow(policy) ? policy : {};
  // The default lies above 1 on purpose, so that a missing ratio and one that is too high both end
  // up as 0.85 below.
  const ratio = above(0, row.minimumElapsedRatio, 1.1);
  // The usual count is 2, or 1 for a story of a single scene; with no scenes it stays 2. A count
  // that the policy names is kept, even above the number of scenes. Only a real false lifts the
  // need for a closing scene.
  return {
    minimumViewedSceneCount: above(0, row.minimumViewedSceneCount, Math.min(2, scenes.length || 2)),
    requiredRoles: rolesToSee(row.requiredRoles, scenes),
    minimumElapsedRatio: ratio <= 1 ? ratio : 0.85,
    closingSceneRequired: row.closingSceneRequired !== false,
    skippable: Boolean(row.skippable),
  };
}

/** Reads a story of any origin, so that one with missing or odd fields still plays. */
export function normalizeAdvertisementStory(story: unknown): AdvertisementStory {
  const row = isRow(story) ? story : {};
  // `map` hands each scene its index, which serves as its place.
  const scenes = readList(row, 'scenes').map(normalizeScene);
  // Uses the normalized durations, so a scene that gave none adds 3000.
  const total = scenes.reduce((sum, scene) => sum + scene.durationMs, 0);
  // With no scenes the total is 0 and the length of one scene stands in. The length is thus always
  // above 0, which the progress needs as it divides by it.
  return {
    storyVersion: textOf(row.storyVersion) || 'unknown',
    eventId: row.eventId ?? null,
    durationMs: above(0, row.durationMs, total || SCENE_MS),
    continuousNarrationText: textOf(row.continuousNarrationText),
    scenes,
    completionPolicy: normalizeCompletionPolicy(row.completionPolicy, scenes),
  };
}

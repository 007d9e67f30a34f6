/*
 * Rebuilds a story around a list of pictures: each entry is read as an address, the timeline turns
 * the addresses into scenes, and these are merged with the told ones by their place. The given
 * story itself isn't changed.
 */
import { readText, textOf } from '@/core/values/read';
import { MINIMUM_MS, previewMediaTimeline } from '../mediaTimeline';

interface StoryScene {
  headlineText?: string;
  [field: string]: unknown;
}

interface MediaStory {
  durationMs?: number;
  scenes?: StoryScene[];
  completionPolicy?: Record<string, unknown>;
  /**
   * Other fields are let through, because the spreads below carry them on.
   */
  [field: string]: unknown;
}

/** Tells a story with the event's own pictures, silently but for its headline, and only whole. */
export function alignConsumerMediaStory(story: MediaStory, images: readonly unknown[]): MediaStory {
  const addresses = images.map((image) => textOf(image) || readText(image, 'uri', 'imageUrl', 'url'));
  const timeline = previewMediaTimeline(addresses, Math.max(MINIMUM_MS, story.durationMs ?? 0));
  if (timeline.scenes.length === 0) return story;
  const told = story.scenes ?? [];
  // Later spreads win: the timeline's fields replace the told ones. With one told scene and four
  // pictures, places 1 to 3 borrow it through `at(-1)`.
  return {
    ...story,
    durationMs: timeline.durationMs,
    scenes: timeline.scenes.map((scene, place) => ({
      ...(told[place] ?? told.at(-1)),
      ...scene,
      headlineText: place === 0 ? (told[0]?.headlineText ?? '') : '',
      narrationText: '',
      transition: { type: 'cross_fade', durationMs: 200 },
    })),
    completionPolicy: {
      ...story.completionPolicy,
      minimumViewedSceneCount: timeline.scenes.length,
      requiredRoles: ['intro', 'closing'],
      minimumElapsedRatio: 1,
      closingSceneRequired: true,
    },
  };
}

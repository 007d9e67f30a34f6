import { isRow, readText, textOf } from '@/core/values/read';

const SCENE_MS = 5000;
const MOVING = /^data:image\/gif|\.gif($|[?#])/i;

/** Of a picture, or of a record that names one. */
export const addressOf = (image: unknown) =>
  isRow(image) ? readText(image, 'uri', 'imageUrl', 'image_url', 'url') : textOf(image);

/** The pictures of an event as a story without words; null when it has none. */
export function buildOrderboardEventMedia(images: unknown[]) {
  const addresses = [...new Set(images.map(addressOf).filter(Boolean))];
  if (addresses.length === 0) return null;
  return {
    storyVersion: `orderboard-event-${JSON.stringify(addresses)}`,
    eventId: null,
    durationMs: SCENE_MS * addresses.length,
    continuousNarrationText: '',
    completionPolicy: {
      minimumViewedSceneCount: addresses.length,
      requiredRoles: [],
      minimumElapsedRatio: 0.95,
      closingSceneRequired: false,
    },
    scenes: addresses.map((imageUrl, place) => ({
      sceneId: `orderboard_event_media_${place + 1}`,
      order: place + 1,
      role: place === addresses.length - 1 ? 'closing' : 'media',
      imageUrl,
      mediaType: MOVING.test(imageUrl) ? 'gif' : 'image',
      durationMs: SCENE_MS,
    })),
  };
}

import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { typeOfPicture } from '@/core/images/pictureFile';
import { copyImageToQuilloraCache } from '@/core/images/prepare';
import { type EventImageEntry, isMadeByAi, MADE_HERE } from '@/eventForm/mediaItem';
import { pictureEncoder } from '@/platform/pictureEncoder';
import { buildDefaultMediaCropPlan, MOST_SOURCES } from './cropPlan';

/**
 * The advertiser's own photos, from which a set can be made; none once the list has one, or has no room left for it. Once
 * the set was removed, only a new photo asks for another.
 */
export function sourcesOf(images: readonly EventImageEntry[]): string[] {
  if (images.length >= MAX_UPLOADABLE_IMAGE || images.some(({ kind }) => kind === MADE_HERE)) return [];
  const photos = images.filter((image) => image.mediaType !== 'gif' && !isMadeByAi(image));
  if (photos.every(({ isCut }) => isCut)) return [];
  return photos.flatMap(({ uri }) => uri ?? []).slice(0, MOST_SOURCES);
}

/** Cuts a card and up to three slides out of the photos: all of the `count` that were asked for, or it fails. */
export async function composeDefaultEventMedia(sources: readonly string[], count: number): Promise<EventImageEntry[]> {
  const plan = buildDefaultMediaCropPlan(await Promise.all(sources.map(pictureEncoder.measure)));
  const made: EventImageEntry[] = [];
  // One after the other: several large photos at once would fill a phone's memory.
  for (const { role, slide, aspectRatio, sourceIndex, crop, resize } of plan.slice(0, count)) {
    const sourceUri = sources[sourceIndex] ?? '';
    const cut = await pictureEncoder.encode(sourceUri, { crop, ...resize, quality: 0.86 });
    const uri = await copyImageToQuilloraCache(cut.uri);
    const shape = { mediaRole: role, aspectRatio, slide };
    made.push({ uri, type: typeOfPicture(uri), mediaType: 'image', kind: MADE_HERE, ...shape, sourceUri });
  }
  return made;
}

import { readAtom, writeAtom } from '@/core/atoms/store';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import {
  copyImageToQuilloraCache,
  normalizePickedImageForPromo,
  preprocessEventImageAsset,
} from '@/core/images/prepare';
import { messageOf } from '@/core/values/messageOf';
import type { Picture } from '@/platform/pictures';
import { formFields } from '../formFields';
import { type EventImageEntry, MADE_HERE } from '../mediaItem';

const isAnimated = ({ mimeType, fileName, uri }: Picture) =>
  mimeType?.toLowerCase() === 'image/gif' || /\.gif(\?|$)/i.test(fileName || uri);

/**
 * A picked picture as an event shows it; fails for one that can't be read. Animations stay as they are: encoded anew
 * they would stand still.
 */
export async function mediaItemOf(picture: Picture): Promise<EventImageEntry> {
  if (isAnimated(picture)) {
    const uri = await copyImageToQuilloraCache(picture.uri);
    return { uri, type: 'image/gif', mediaType: 'gif', fileName: picture.fileName || 'event.gif' };
  }
  const { uri, mimeType } = await normalizePickedImageForPromo(picture);
  return { uri, type: mimeType, mediaType: 'image' };
}

/**
 * Prepares the pictures one after another, since several large photos at once would fill a phone's memory, and adds
 * each as soon as it is ready. Answers how many were left out because they can't be read.
 */
async function addEach(pictures: Picture[], add: (picture: Picture) => Promise<void>): Promise<number> {
  let unreadable = 0;
  for (const picture of pictures) {
    try {
      await add(picture);
    } catch (error) {
      console.warn('[IMAGE_UPLOAD]', messageOf(error));
      unreadable += 1;
    }
  }
  return unreadable;
}

const { atom: imagesState } = formFields.images;

const isOwn = ({ kind }: EventImageEntry) => kind !== MADE_HERE;

export const roomForPictures = () => MAX_UPLOADABLE_IMAGE - readAtom(imagesState).filter(isOwn).length;

/** The list with one more. What was made here leaves it for that, the last one first. */
function withPicture(images: readonly EventImageEntry[], item: EventImageEntry): EventImageEntry[] {
  const made = images.length < MAX_UPLOADABLE_IMAGE ? -1 : images.findLastIndex((image) => !isOwn(image));
  return [...images.filter((_, place) => place !== made), item].slice(0, MAX_UPLOADABLE_IMAGE);
}

/** Puts the pictures behind those that the registration has by then. `mark` says what they are if they're no photos. */
export const addToRegistration = (pictures: Picture[], mark: Partial<EventImageEntry> = {}): Promise<number> =>
  addEach(pictures, async (picture) => {
    const item = await mediaItemOf(picture);
    writeAtom(imagesState, (images) => withPicture(images, { ...item, ...mark }));
  });

/** Hands over each picture's address as a published event takes it: a square photo. */
export const addToEvent = (pictures: Picture[], add: (uri: string) => void): Promise<number> =>
  addEach(pictures, async (picture) => {
    const photo = await preprocessEventImageAsset(picture);
    if (photo) add(photo.uri);
  });

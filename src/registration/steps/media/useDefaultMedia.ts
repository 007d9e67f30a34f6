/*
 * Composes extra pictures from the advertiser's photos and appends them to the form's images. The
 * effect composes outside the render and writes back if its turn still stands and the addresses
 * are unchanged. Progress isn't stored: the returned flag is worked out from the images on each
 * render.
 */
import { useEffect } from 'react';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { useTurn } from '@/core/turn';
import { messageOf } from '@/core/values/messageOf';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { useFormField } from '@/eventForm/useForm';
import { composeDefaultEventMedia, sourcesOf } from './composeEventMedia';

const addressesOf = (images: readonly EventImageEntry[]) => images.map(({ uri }) => uri).join('|');

/**
 * Adds a set of pictures in the shapes of card and page behind the advertiser's own, once for each photo. True while it
 * is being made.
 */
export function useDefaultMedia(isAsked: boolean): boolean {
  const [images, setImages] = useFormField('images');
  const list = addressesOf(images);
  const isDue = isAsked && sourcesOf(images).length > 0;

  const begin = useTurn();
  useEffect(() => {
    const isWanted = begin();
    if (!isDue) return;
    const room = MAX_UPLOADABLE_IMAGE - images.length;
    void composeDefaultEventMedia(sourcesOf(images), room)
      .catch((error) => {
        // A failure counts as an empty set, so the next step still marks the photos isCut and adds
        // nothing.
        console.warn('[EVENT_ADD4_DEFAULT_MEDIA_FAILED]', messageOf(error));
        return [];
      })
      .then((made) => {
        if (!isWanted()) return;
        const cut = (image: EventImageEntry) => ({ ...image, isCut: true });
        // Compared again at writing time, because photos may be added or removed while the set is
        // being made.
        setImages((now) => (addressesOf(now) === list ? [...now.map(cut), ...made] : now));
      });
  }, [isDue, list, images, setImages, begin]);

  return isDue;
}

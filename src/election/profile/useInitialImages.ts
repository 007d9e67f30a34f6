import { useEffect } from 'react';
import { electionNecRegistrationBundleState, electionUserDeletedPrimaryImageState } from '@/core/atoms/electionDraft';
import { useAtomValue } from '@/core/atoms/hooks';
import { useTurn } from '@/core/turn';
import { readForm, writeForm } from '@/eventForm/formFields';
import { type EventImageEntry, logElectionImageCount } from '@/eventForm/mediaItem';
import { pictureAddress } from '@/registration/preview/previewData';
import { readImage } from '@/registration/submission/registrationUploads';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { resolveElectionInitialImages } from './initialImages';

/** A browser shows pictures of other sites that it may not read, and so can't send. */
async function sendable(images: readonly EventImageEntry[]): Promise<EventImageEntry[]> {
  const read = await Promise.allSettled(images.map((image) => readImage(pictureAddress(image), 1)));
  return images.filter((_, place) => read[place]?.status === 'fulfilled');
}

/** Gives a promotion its first pictures, as soon as something is known of the candidate. */
export function useInitialImages(): void {
  const bundle = useAtomValue(electionNecRegistrationBundleState);
  const userDeletedPrimaryImage = useAtomValue(electionUserDeletedPrimaryImageState);
  const begin = useTurn();
  useEffect(() => {
    const isWanted = begin();
    const existingImages = readForm().images;
    const images = resolveElectionInitialImages({
      meta: electionMetaOf(readElectionBundle()),
      existingImages,
      userDeletedPrimaryImage,
    });
    if (images === existingImages || images.length === 0) return;
    void sendable(images).then((found) => {
      // The candidate may have added their own meanwhile.
      if (!isWanted() || found.length === 0 || readForm().images !== existingImages) return;
      writeForm({ images: found });
      logElectionImageCount(found);
    });
  }, [bundle, userDeletedPrimaryImage, begin]);
}

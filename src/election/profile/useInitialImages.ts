import { useEffect } from 'react';
import { electionNecRegistrationBundleState, electionUserDeletedPrimaryImageState } from '@/core/atoms/electionDraft';
import { useAtomValue } from '@/core/atoms/hooks';
import { readForm, writeForm } from '@/registration/form/formFields';
import { logElectionImageCount } from '@/registration/form/mediaItem';
import { electionMetaOf, readElectionBundle } from '../registration/electionBundle';
import { resolveElectionInitialImages } from './initialImages';

/** Gives a promotion its first pictures, as soon as something is known of the candidate. */
export function useInitialImages(): void {
  const bundle = useAtomValue(electionNecRegistrationBundleState);
  const userDeletedPrimaryImage = useAtomValue(electionUserDeletedPrimaryImageState);
  useEffect(() => {
    const existingImages = readForm().images;
    const images = resolveElectionInitialImages({
      meta: electionMetaOf(readElectionBundle()),
      existingImages,
      userDeletedPrimaryImage,
    });
    if (images === existingImages || images.length === 0) return;
    writeForm({ images: [...images] });
    logElectionImageCount(images);
  }, [bundle, userDeletedPrimaryImage]);
}

import { useState } from 'react';
import {
  mediaReviewFingerprint,
  mediaReviewKey,
  reviewStatusOf,
  step4ReviewReadiness,
} from '@/eventForm/media/mediaReview';
import type { EventImageEntry } from '@/eventForm/mediaItem';

/** What the advertiser has seen of their media, and whether they agreed to the list as it stands now. */
export function useMediaReview(images: readonly EventImageEntry[], busy: boolean) {
  /** By the item's key; false for a picture that can't be shown. */
  const [shown, setShown] = useState<Record<string, boolean>>({});
  const [confirmedFingerprint, setConfirmedFingerprint] = useState('');
  const fingerprint = mediaReviewFingerprint(images);
  const confirmed = confirmedFingerprint === fingerprint;
  const loadedKeys = Object.keys(shown).filter((key) => shown[key]);
  const readiness = step4ReviewReadiness({ images, loadedKeys, confirmed, busy });
  const hasFailed = (item: EventImageEntry) => shown[mediaReviewKey(item)] === false;

  return {
    canContinue: readiness.canContinue,
    canConfirm: readiness.canConfirm,
    status: reviewStatusOf(readiness, images.length, images.filter(hasFailed).length),
    confirmed,
    toggleConfirmed: () => setConfirmedFingerprint(confirmed ? '' : fingerprint),
    hasFailed,
    /** Notes whether the picture of an item has shown. */
    noteShown: (item: EventImageEntry, isShown: boolean) => {
      const key = mediaReviewKey(item);
      setShown((known) => ({ ...known, [key]: isShown }));
      if (!isShown) setConfirmedFingerprint('');
    },
  };
}

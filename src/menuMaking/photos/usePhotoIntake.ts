import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTurn } from '@/core/turn';
import { messageOf } from '@/core/values/messageOf';
import { loadPwaMenuImageSessionAsync, newReadingKey, savePwaMenuImageSession } from '@/kiosk/kioskReview';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { readingKeyOf } from './photoWork';
import {
  type IntakePhotoSelection,
  type PhotoWay,
  photosOf,
  pickFailureText,
  pickPhotos,
  SLOW_PICK_TEXT,
} from './stagedPhotos';

/** Some pickers never say that they were closed. */
const PATIENCE_MS = 45_000;

const noNews = (error: unknown) => console.warn('[STAGED_PHOTOS_NOT_KEPT]', messageOf(error));

/**
 * The staged photos, and the picking of others. They are kept for a reload: `onKept` is told under which key, with which
 * the page has to be opened then.
 */
export function usePhotoIntake(params: EventAddRouteParams, onKept: (stagedPhotosKey: string) => void) {
  const [staged, setStaged] = useState(() => photosOf(params));
  const [isPicking, setIsPicking] = useState(false);
  const [error, setError] = useState('');
  const begin = useTurn();
  const restored = useRef<IntakePhotoSelection | null>(null);
  const { stagedPhotosKey } = params;

  const restore = useEffectEvent(async (key: string) => {
    const session = await loadPwaMenuImageSessionAsync(key);
    restored.current = session && photosOf(session);
    setStaged((picked) => picked ?? restored.current);
  });
  useEffect(() => {
    if (stagedPhotosKey) void restore(stagedPhotosKey);
  }, []);
  const keep = useEffectEvent(async (photos: IntakePhotoSelection) => {
    const key = params.addsToKiosk ? newReadingKey() : await readingKeyOf(photos.imageUris);
    const session = { imageUris: [...photos.imageUris], sourceType: photos.sourceType, manualMenuText: '' };
    savePwaMenuImageSession(key, session).then(() => onKept(key), noNews);
  });
  useEffect(() => {
    if (staged && staged !== restored.current) void keep(staged);
  }, [staged]);

  const pick = async (way: PhotoWay) => {
    const isWanted = begin();
    // Photos that come after the patience has run out are still taken, unless the owner has begun to pick others.
    const settle = (text: string) => {
      if (!isWanted()) return false;
      setIsPicking(false);
      setError(text);
      return true;
    };
    setIsPicking(true);
    setError('');
    const timer = setTimeout(() => settle(SLOW_PICK_TEXT), PATIENCE_MS);
    await pickPhotos(way, staged).then(
      (photos) => settle('') && photos && setStaged(photos),
      (failure) => settle(pickFailureText(messageOf(failure))),
    );
    clearTimeout(timer);
  };

  return {
    staged,
    isPicking,
    error,
    pick: (way: PhotoWay) => void pick(way),
    /** Gives the staged photos up for others. */
    repick: (way: PhotoWay) => {
      setStaged(null);
      void pick(way);
    },
  };
}

import { useRef, useState } from 'react';
import { messageOf } from '@/core/values/messageOf';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { type PhotoWay, photosOf, pickFailureText, pickPhotos, SLOW_PICK_TEXT } from './stagedPhotos';

/** Some pickers never say that they were closed. */
const PATIENCE_MS = 45_000;

/** The staged photos, and the picking of others. */
export function usePhotoIntake(params: EventAddRouteParams) {
  const [staged, setStaged] = useState(() => photosOf(params));
  const [isPicking, setIsPicking] = useState(false);
  const [error, setError] = useState('');
  const turn = useRef(0);

  const pick = async (way: PhotoWay) => {
    const own = ++turn.current;
    // Who takes long over many photos gets them all the same, unless they began anew meanwhile.
    const settle = (text: string) => {
      if (turn.current !== own) return false;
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

import { useState } from 'react';
import { tell, toast } from '@/core/notice';
import type { KioskReview } from '@/kiosk/kioskReview';
import { sha256ImageUri } from '@/menu/menuPhotos';
import { getOcrFailureCopy } from './ocrFailure';
import { readPhotos } from './readPhotos';
import { withPhotoRead } from './reviewedMenu';

/** Where a photo stands among those that the menu was read from; -1 for one that wasn't there. */
async function placeOf(photo: string, photos: readonly string[]): Promise<number> {
  const digest = await sha256ImageUri(photo);
  const digests = await Promise.all(photos.map(sha256ImageUri));
  return digest ? digests.indexOf(digest) : -1;
}

/** Reads single photos into a menu whose owner has looked through the rest of it. */
export function usePhotoReading(
  photos: readonly string[],
  change: (next: (review: KioskReview) => KioskReview) => void,
) {
  const [reading, setReading] = useState<number | 'further' | null>(null);
  return {
    /** The place of the photo that is being read. */
    reading,
    /** Without a place it is a further photo, or one of them that was chosen once more. */
    read: async (photo: string | null | undefined, place?: number) => {
      if (!photo) return;
      setReading(place ?? 'further');
      const { items, failure } = await readPhotos([photo], 'auto', () => {});
      const own = place ?? (await placeOf(photo, photos));
      setReading(null);
      if (items.length === 0) {
        const { title, body } = getOcrFailureCopy(failure, true);
        return tell(title, body);
      }
      change((now) => withPhotoRead(now, own, items));
      toast(`사진에서 읽은 메뉴 ${items.length}개를 더했어요.`);
    },
  };
}

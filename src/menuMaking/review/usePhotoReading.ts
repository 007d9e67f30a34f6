import { useEffect, useRef, useState } from 'react';
import { tell, toast } from '@/core/notice';
import type { KioskReview } from '@/kiosk/kioskReview';
import { sha256ImageUri } from '@/menu/menuPhotos';
import { askForPhotoPrices, newsOfPhotos } from './changedPrices';
import { getOcrFailureCopy } from './ocrFailure';
import { readPhotos } from './readPhotos';
import { withPhotoRead } from './reviewedMenu';

/** Where a photo stands among those that the menu was read from; -1 for one that wasn't there. */
async function placeOf(photo: string, photos: readonly string[]): Promise<number> {
  const digest = await sha256ImageUri(photo);
  const digests = await Promise.all(photos.map(sha256ImageUri));
  return digest ? digests.indexOf(digest) : -1;
}

interface ReviewOnPage {
  review: KioskReview;
  photos: readonly string[];
  change: (next: (review: KioskReview) => KioskReview) => void;
}

/** Reads single photos into a menu whose owner has looked through the rest of it. */
export function usePhotoReading({ review, photos, change }: ReviewOnPage) {
  const [reading, setReading] = useState<number | 'further' | null>(null);
  /** Null once the page is closed. */
  const latest = useRef<KioskReview | null>(review);
  useEffect(() => {
    latest.current = review;
    return () => {
      latest.current = null;
    };
  }, [review]);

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
      const before = latest.current;
      if (!before) return toast('메뉴 화면을 닫아서 사진의 메뉴는 더하지 않았어요.');
      if (items.length === 0) {
        const { title, body } = getOcrFailureCopy(failure, true);
        return tell(title, body);
      }
      const takesPrices = await askForPhotoPrices(before, items);
      const read = (now: KioskReview) => withPhotoRead(now, own, items, takesPrices);
      change(read);
      toast(newsOfPhotos(before, read(before)));
    },
  };
}

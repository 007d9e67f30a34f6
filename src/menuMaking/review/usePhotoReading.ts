import { useEffect, useRef, useState } from 'react';
import { confirm, tell, toast } from '@/core/notice';
import type { KioskReview } from '@/kiosk/kioskReview';
import { sha256ImageUri } from '@/menu/menuPhotos';
import { priceText } from '@/menu/menuPrice';
import { getOcrFailureCopy } from './ocrFailure';
import { readPhotos } from './readPhotos';
import { repricedIn, withPhotoRead, withRead } from './reviewedMenu';

/** Where a photo stands among those that the menu was read from; -1 for one that wasn't there. */
async function placeOf(photo: string, photos: readonly string[]): Promise<number> {
  const digest = await sha256ImageUri(photo);
  const digests = await Promise.all(photos.map(sha256ImageUri));
  return digest ? digests.indexOf(digest) : -1;
}

/** So many dishes fit in a question on a small phone. */
const MOST_NAMED = 5;

/** Whether the prices of a photo hold for dishes that have another one on the menu. */
async function askForPrices(repriced: ReturnType<typeof repricedIn>): Promise<boolean> {
  const others = repriced.filter(({ before }) => before !== null);
  if (others.length === 0) return false;
  const lines = others.map(({ name, before, after }) => `${name} ${priceText(before)} → ${priceText(after)}`);
  const more = lines.length > MOST_NAMED ? [`… 외 ${lines.length - MOST_NAMED}개`] : [];
  const question = [...lines.slice(0, MOST_NAMED), ...more, '사진에 있는 가격으로 바꿀까요?'].join('\n');
  return confirm('사진과 가격이 달라요', question, { yes: '사진 가격으로', no: '그대로 두기' });
}

/** What a photo has changed, as its owner is told. */
function newsOf(before: KioskReview, after: KioskReview): string {
  const added = after.editableMenuItems.length - before.editableMenuItems.length;
  const repriced = repricedIn(before, after).length;
  if (added === 0 && repriced === 0) return '사진에서 새로 더할 메뉴는 없었어요.';
  const prices = repriced > 0 ? `메뉴 ${repriced}개의 가격을 사진대로 적었어요.` : '';
  return added > 0 ? `사진에서 읽은 메뉴 ${added}개를 더했어요. ${prices}`.trim() : prices;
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
      const takesPrices = await askForPrices(repricedIn(before, withRead(before, items)));
      change((now) => withPhotoRead(now, own, items, takesPrices));
      toast(newsOf(before, withPhotoRead(before, own, items, takesPrices)));
    },
  };
}

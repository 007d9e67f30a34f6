import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { sameMember } from '@/core/records/member';
import { kioskReviewKey } from '@/core/storage/keys';
import { loadJson, saveJson } from '@/core/storage/keyValueStore';
import { type Row, readRows, readText } from '@/core/values/read';

/** The menus that the member looked through after their photos were read; null without any. */
export async function loadKioskReview(readingId: string): Promise<Row[] | null> {
  try {
    const review = readingId ? await loadJson<Row>(kioskReviewKey(readingId)) : null;
    const menus = sameMember(readText(review, 'ownerId'), readAtom(idState))
      ? readRows(review, 'editableMenuItems')
      : [];
    return menus.length > 0 ? menus : null;
  } catch {
    return null;
  }
}

/** Keeps them as they stand, so that a reload or a call in between costs the member nothing. */
export const saveKioskReview = (readingId: string, editableMenuItems: readonly object[]): Promise<void> =>
  saveJson(kioskReviewKey(readingId), { ownerId: readAtom(idState), editableMenuItems });

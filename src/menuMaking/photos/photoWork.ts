import { ask } from '@/core/notice';
import { loadPwaKioskReviewSession, newReadingKey, removeReview } from '@/kiosk/kioskReview';
import { sha256ImageUri } from '@/menu/menuPhotos';

/** Photos lead to the work that was begun with them, in whichever order they are chosen again. */
export async function readingKeyOf(imageUris: readonly string[]): Promise<string> {
  const digests = await Promise.all(imageUris.map(sha256ImageUri));
  if (digests.includes('')) return newReadingKey();
  const all = digests.reduce((sum, digest) => sum ^ BigInt(`0x${digest}`), 0n);
  return `menu-photos-${all.toString(16).slice(0, 40)}`;
}

/** Lets an owner go on with the menu that they have made of these photos already. False when they think better of it. */
export async function settleFormerWork(readingKey: string): Promise<boolean> {
  const former = await loadPwaKioskReviewSession(readingKey);
  if (!former?.editableMenuItems.length) return true;
  const choice = await ask('이 사진으로 만들던 메뉴가 있어요', '고친 내용이 그대로 보관되어 있어요. 이어서 할까요?', [
    { text: '이어서 하기' },
    { text: '처음부터 다시 읽기', style: 'destructive' },
    { text: '취소', style: 'cancel' },
  ]);
  if (choice === 1) await removeReview(readingKey);
  return choice === 0 || choice === 1;
}

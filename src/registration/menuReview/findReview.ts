import { canonicalText } from '@/core/values/canonicalText';
import type { Row } from '@/core/values/read';
import { type KioskReview, loadPwaKioskReviewSession } from '@/kiosk/kioskReview';
import { readRepresentativeId } from '@/kiosk/ownedKioskBoard';
import { readKioskItem, readKioskItems } from '@/kiosk/readKioskItem';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { readMenuLines } from '@/menu/menuLines';
import type { AssetType } from '@/menu/parseSalesAsset';
import type { MenuTask } from './menuTask';
import { classifyMerchant, findMerchant } from './merchant';
import type { OcrFailureCode } from './ocrFailure';
import { readPhotos } from './readPhotos';
import { eachOnce, reviewOf } from './reviewedMenu';

/** `unread`: photos of which nothing came, though others gave a menu. */
export type FoundReview = { review: KioskReview; unread: number } | OcrFailureCode | 'nothing';

const found = (review: KioskReview, unread = 0): FoundReview => ({ review, unread });

const isSameBoard = (one: Row | null, other: Row | null) =>
  canonicalText(readKioskItems(one)) === canonicalText(readKioskItems(other));

/** The shop's menu. Changes that wait on the phone still hold, unless the menu has been changed elsewhere since. */
async function findOwnMenu(kept: KioskReview | null): Promise<FoundReview> {
  try {
    const kioskJson = await findOwnedKioskMenu();
    if (kept && isSameBoard(kept.kioskJson, kioskJson)) return found(kept);
    const representativeId = readRepresentativeId(kioskJson);
    return found(reviewOf(readKioskItems(kioskJson), { representativeId, kioskJson }));
  } catch {
    // Anything else in its place would be approved over it.
    return 'API_CONNECTION_FAILED';
  }
}

async function find(
  { runKey, source }: MenuTask,
  assetType: AssetType,
  onRead: (done: number) => void,
): Promise<FoundReview> {
  if (source.kind === 'signup') return found(reviewOf(source.menus.map((menu, place) => readKioskItem(menu, place))));
  const kept = runKey ? await loadPwaKioskReviewSession(runKey) : null;
  // Once it was approved the server has it, too, where it may be changed from elsewhere.
  if (source.kind === 'kiosk' || kept?.kioskJson) return findOwnMenu(kept);
  // Read anew, it would undo what its owner has put right.
  if (kept) return found(kept);
  if (source.kind === 'nothing') return 'nothing';
  if (source.kind === 'hand') return found(reviewOf([]));
  if (source.kind === 'text') {
    const lines = readMenuLines(source.text.split('\n'));
    const items = lines.map(({ name, price }, place) => readKioskItem({ name, price }, place, true));
    return found(reviewOf(eachOnce(items)));
  }
  const reading = await readPhotos(source.imageUris, assetType, onRead);
  return reading.failure ?? found(reviewOf(reading.items), reading.unread);
}

/** The menu to look through. Its industry speaks from it until its owner names another. */
export async function findReview(...[task, assetType, onRead]: Parameters<typeof find>): Promise<FoundReview> {
  const answer = await find(task, assetType, onRead);
  if (typeof answer === 'string' || 'savedAt' in answer.review) return answer;
  const { recommended } = classifyMerchant(await findMerchant(), answer.review);
  return { ...answer, review: { ...answer.review, confirmedIndustryKey: recommended.key } };
}

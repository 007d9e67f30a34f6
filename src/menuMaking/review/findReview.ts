import { toast } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { ownMenuOf } from '@/kiosk/joinKiosk';
import { beginBeside } from '@/kiosk/kioskMenu';
import { type KioskReview, loadPwaKioskReviewSession } from '@/kiosk/kioskReview';
import { readKioskItem } from '@/kiosk/readKioskItem';
import { findOwnedKioskMenu, loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { AssetType } from '@/menu/parseSalesAsset';
import { tellLostSales } from './askAboutKiosk';
import { askForPhotoPrices, newsOfPhotos } from './changedPrices';
import { findFormerDishes, hiddenFrom } from './hiddenDishes';
import { type MenuSource, type MenuTask, ownMenuTask } from './menuTask';
import type { OcrFailureCode } from './ocrFailure';
import { readPhotos } from './readPhotos';
import { reviewOf, withFurtherRead, withItems, withRead, withSoldOut } from './reviewedMenu';
import { reviewOfText } from './typedMenu';

type ReadingOptions = [assetType: AssetType, onRead: (done: number) => void];

export type FoundReview = KioskReview | OcrFailureCode | 'nothing';

/** The shop's menu, with the changes that wait on the phone. Nothing is asked here: what waits would hang on the answer. */
async function findOwnMenu(kept: KioskReview | null): Promise<FoundReview> {
  try {
    const own = ownMenuOf(kept, await findOwnedKioskMenu());
    if (kept) void tellLostSales(kept, own);
    return own;
  } catch {
    // Anything else in its place would be approved over it.
    return 'API_CONNECTION_FAILED';
  }
}

/** The menu that was typed. What its owner has put right since stays, whichever lines they add. */
async function findTypedMenu(text: string, kept: KioskReview | null): Promise<FoundReview> {
  if (!kept) return begin(reviewOfText(text, null));
  if (!kept.kioskJson) return reviewOfText(text, kept);
  const own = await findOwnMenu(kept);
  if (typeof own === 'string') return own;
  const review = reviewOfText(text, { typedText: kept.typedText, ...own });
  // A new line may name a dish that the shop sells by now: it is about that one, and gives it its price.
  const known = new Set(own.editableMenuItems.map(({ id }) => id));
  const isAbout = ({ id, unitPrice }: KioskMenuItem) => !known.has(id) && unitPrice !== null;
  const others = review.editableMenuItems.filter((item) => !isAbout(item));
  return withRead(withItems(review, others), review.editableMenuItems.filter(isAbout));
}

/** A menu that begins beside the kiosk's: what its owner has hidden there stays hidden, whatever this one lists. */
async function begin(review: KioskReview): Promise<KioskReview> {
  const kioskJson = await loadOwnedKioskMenu();
  if (!kioskJson) return review;
  const former = await findFormerDishes(kioskJson);
  const began = withSoldOut(review, hiddenFrom(review.editableMenuItems, former));
  return beginBeside(
    kioskJson,
    began,
    former.map(({ item }) => item),
  );
}

/** What stands on further photos of a shop, in the menu that it has. */
async function findAddition(
  { imageUris }: MenuSource & { kind: 'photos' },
  { runKey }: MenuTask,
  isWanted: () => boolean,
  ...reading: ReadingOptions
): Promise<FoundReview> {
  const own = await findOwnMenu(await loadPwaKioskReviewSession(runKey));
  if (typeof own === 'string') return own;
  const { items, unreadPlaces, failure } = await readPhotos(imageUris, ...reading);
  if (failure) return failure;
  // Nobody is asked about a menu whose page has closed.
  if (!isWanted()) return own;
  const review = withFurtherRead(own, items, await askForPhotoPrices(own, items));
  toast(newsOfPhotos(own, review));
  return { ...review, unreadPlaces };
}

/** The menu to look through. */
export async function findReview(
  task: MenuTask,
  assetType: AssetType,
  onRead: (done: number) => void,
  isWanted = () => true,
): Promise<FoundReview> {
  const { runKey, source } = task;
  const reading: ReadingOptions = [assetType, onRead];
  if (task.isAddition && source.kind === 'photos') return findAddition(source, ownMenuTask(task), isWanted, ...reading);
  if (source.kind === 'signup')
    return withRead(
      reviewOf([]),
      source.menus.map((menu, place) => readKioskItem(menu, place)),
    );
  const kept = runKey ? await loadPwaKioskReviewSession(runKey) : null;
  if (source.kind === 'text') return findTypedMenu(source.text, kept);
  // Once it was approved the server has it, too, where it may be changed from elsewhere.
  if (source.kind === 'kiosk' || kept?.kioskJson) return findOwnMenu(kept);
  // Read anew, it would undo what its owner has put right.
  if (kept) return kept;
  if (source.kind === 'nothing') return 'nothing';
  if (source.kind === 'hand') return begin(reviewOf([]));
  const { items, unreadPlaces, failure } = await readPhotos(source.imageUris, ...reading);
  return failure ?? begin({ ...withRead(reviewOf([]), items), unreadPlaces });
}

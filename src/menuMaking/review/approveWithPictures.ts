import { tell, toast } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { KioskReview } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { findDish, withoutDishes } from '@/menu/findDish';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { knownKioskMenu, loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { beginApproval } from './approvalTurn';
import { approveMenu } from './approveMenu';
import { fillMissingMenuImages } from './fillMenuImages';
import { drawItemPicture } from './itemPicture';
import { keepOfKiosk } from './keepOthers';
import { approvalHint, missingOf, withSent, withSoldOut } from './reviewedMenu';

export interface ReviewUnderWay {
  /** The review as it is by now: pictures may come in while this waits. */
  latest: () => KioskReview;
  draftId: SourceDraftId | undefined;
  change: (next: (review: KioskReview) => KioskReview) => void;
  imageContext: () => Promise<MerchantImageContext>;
  /** Ends when no picture is being looked for any more: with true if the server has fallen silent over them. */
  repaired: () => Promise<boolean>;
}

const withOthers = (review: KioskReview, others: readonly KioskMenuItem[]): KioskReview => ({
  ...review,
  editableMenuItems: [...review.editableMenuItems, ...withoutDishes(others, review.editableMenuItems)],
});

/**
 * The menu with what its kiosk has come to sell since it was `known`, and at which price: an order board or the shop's page
 * may have put it there while this waited for its pictures. What its owner has sent before is no news: they may have put it
 * right since.
 */
async function withNews(review: KioskReview, known: readonly KioskMenuItem[]): Promise<KioskReview> {
  const kioskJson = (await loadOwnedKioskMenu()) ?? knownKioskMenu() ?? review.kioskJson;
  const kiosk = readKioskItems(kioskJson);
  const { sentItems = [] } = review;
  const renewed = (item: KioskMenuItem): KioskMenuItem => {
    const sold = findDish(kiosk, item);
    const isOwners = findDish(known, item)?.unitPrice !== item.unitPrice;
    const isSent = sold && findDish(sentItems, sold)?.unitPrice === sold.unitPrice;
    return isOwners || isSent ? item : { ...item, unitPrice: sold?.unitPrice ?? item.unitPrice };
  };
  const editableMenuItems = review.editableMenuItems.map(renewed);
  const news = withoutDishes(kiosk, [...known, ...sentItems]).filter((item) => !missingOf(item));
  return withOthers({ ...review, editableMenuItems, kioskJson: review.kioskJson && kioskJson }, news);
}

/** Tells the owner what the menu lacks, which dishes of the kiosk may have brought along. */
function isRefused(review: KioskReview): boolean {
  const hint = approvalHint(review);
  if (hint) void tell('시작 전 확인이 필요해요', hint);
  return hint !== '';
}

/**
 * Gives every item a picture, as far as one can be made, and has the server confirm the whole: customers see a drawn
 * plate until there is a photo. `show` tells the owner how far it has come. Null when this isn't the kiosk's menu
 * afterwards, which the owner knows.
 */
export async function approveWithPictures(
  { latest, draftId, change, imageContext, repaired }: ReviewUnderWay,
  show: (progress: string) => void,
): Promise<KioskReview | null> {
  const turn = beginApproval();
  const { kioskJson, editableMenuItems: seen } = latest();
  const kept = kioskJson ? { kiosk: readKioskItems(kioskJson), others: [], soldOut: [] } : await keepOfKiosk(seen);
  if (!kept) return null;
  const { kiosk, others, soldOut } = kept;
  // Noted at once: the page may have closed by the time the menu is sent, and keeps nothing from then on.
  const joined = (now: KioskReview) => withSent(withOthers(withSoldOut(now, soldOut), others));
  change(joined);
  if (isRefused(joined(latest()))) return null;
  const isSilent = await repaired();
  const context = await imageContext();
  const { editableMenuItems } = joined(latest());
  const missing = editableMenuItems.filter(({ imageUri }) => !imageUri).length;
  let made = 0;
  const { items, failedIds } = await fillMissingMenuImages(editableMenuItems, async (name) => {
    if (isSilent || turn.isOvertaken()) return null;
    made += 1;
    show(`메뉴 사진을 준비하고 있어요 (${made}/${missing})`);
    return drawItemPicture(name, context);
  });
  const filled = { ...joined(latest()), editableMenuItems: items };
  change(() => filled);
  if (turn.isOvertaken()) return null;
  show('주문판을 저장하고 있어요');
  const approved = await turn.send(async () => {
    const whole = await withNews(filled, kiosk);
    change(() => whole);
    return isRefused(whole) ? null : approveMenu({ ...whole, sentItems: [] }, draftId);
  });
  if (!approved) return null;
  change(() => approved);
  if (failedIds.length > 0) {
    toast(`메뉴 ${failedIds.length}개는 사진 없이 저장했어요. 사진은 나중에 넣을 수 있어요.`);
  }
  return approved;
}

import { toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { beginApproval, inApprovalOrder } from './approvalTurn';
import { tellLostSales } from './askAboutKiosk';
import { fillMissingMenuImages } from './fillMenuImages';
import { drawItemPicture } from './itemPicture';
import type { OpenReview } from './keepReview';
import { sellMenu, settleWithKiosk, tellIncomplete } from './sellMenu';

export interface ReviewUnderWay {
  menu: OpenReview;
  draftId: SourceDraftId | undefined;
  imageContext: () => Promise<MerchantImageContext>;
  /** Ends when no picture is being looked for any more: with true if the server has fallen silent over them. */
  repaired: () => Promise<boolean>;
}

/**
 * Gives every item a picture, as far as one can be made, and has the server confirm the whole: customers see a drawn
 * plate until there is a photo. `show` tells the owner how far it has come. Null when this isn't the kiosk's menu
 * afterwards, which the owner knows.
 */
export async function approveWithPictures(
  { menu, draftId, imageContext, repaired }: ReviewUnderWay,
  show: (progress: string) => void,
): Promise<KioskReview | null> {
  const { latest, change } = menu;
  const keep = () => menu.keep().catch((error) => console.warn('[KIOSK_REVIEW_NOT_SAVED]', messageOf(error)));
  const turn = beginApproval();
  // An earlier page of this menu may just have made it the kiosk's.
  await inApprovalOrder(keep);
  const join = await settleWithKiosk(latest());
  if (!join) return null;
  const before = latest();
  const joined = join(before);
  const isIncomplete = tellIncomplete(joined);
  change(join);
  await tellLostSales(before, joined);
  if (isIncomplete) return null;
  const isSilent = await repaired();
  const context = await imageContext();
  const { editableMenuItems } = latest();
  const missing = editableMenuItems.filter(({ imageUri }) => !imageUri).length;
  let made = 0;
  const { items, failedIds } = await fillMissingMenuImages(editableMenuItems, async (name) => {
    if (isSilent || turn.isOvertaken()) return null;
    made += 1;
    show(`메뉴 사진을 준비하고 있어요 (${made}/${missing})`);
    return drawItemPicture(name, context);
  });
  change((now) => ({ ...now, editableMenuItems: items }));
  if (turn.isOvertaken()) return null;
  show('주문판을 저장하고 있어요');
  const keepAs = (review: KioskReview) => {
    change(() => review);
    return keep();
  };
  const approved = await sellMenu(latest(), { draftId, inTurn: turn.send, keep: keepAs });
  if (!approved) return null;
  if (failedIds.length > 0) {
    toast(`메뉴 ${failedIds.length}개는 사진 없이 저장했어요. 사진은 나중에 넣을 수 있어요.`);
  }
  return approved;
}

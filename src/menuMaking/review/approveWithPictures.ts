import { toast } from '@/core/notice';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { withSent } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { beginApproval } from './approvalTurn';
import { tellLostSales } from './askAboutKiosk';
import { fillMissingMenuImages } from './fillMenuImages';
import { drawItemPicture } from './itemPicture';
import { isRefused, sellMenu, settleWithKiosk } from './sellMenu';

export interface ReviewUnderWay {
  /** The review as it is by now: pictures may come in while this waits. */
  latest: () => KioskReview;
  draftId: SourceDraftId | undefined;
  change: (next: (review: KioskReview) => KioskReview) => void;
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
  { latest, draftId, change, imageContext, repaired }: ReviewUnderWay,
  show: (progress: string) => void,
): Promise<KioskReview | null> {
  const turn = beginApproval();
  const join = await settleWithKiosk(latest());
  if (!join) return null;
  const before = latest();
  const joined = join(before);
  const isIncomplete = isRefused(joined);
  // Noted at once: the page may have closed by the time the menu is sent, and keeps nothing from then on.
  change((now) => (isIncomplete ? join(now) : withSent(join(now))));
  await tellLostSales(before, joined);
  if (isIncomplete) return null;
  const isSilent = await repaired();
  const context = await imageContext();
  const { editableMenuItems } = join(latest());
  const missing = editableMenuItems.filter(({ imageUri }) => !imageUri).length;
  let made = 0;
  const { items, failedIds } = await fillMissingMenuImages(editableMenuItems, async (name) => {
    if (isSilent || turn.isOvertaken()) return null;
    made += 1;
    show(`메뉴 사진을 준비하고 있어요 (${made}/${missing})`);
    return drawItemPicture(name, context);
  });
  const filled = { ...join(latest()), editableMenuItems: items };
  change(() => withSent(filled));
  if (turn.isOvertaken()) return null;
  show('주문판을 저장하고 있어요');
  const approved = await sellMenu(filled, { draftId, inTurn: turn.send, keep: (review) => change(() => review) });
  if (!approved) return null;
  if (failedIds.length > 0) {
    toast(`메뉴 ${failedIds.length}개는 사진 없이 저장했어요. 사진은 나중에 넣을 수 있어요.`);
  }
  return approved;
}

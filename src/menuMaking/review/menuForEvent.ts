/*
 * Turns an approved review and its merchant into the parameters that the registration's steps
 * read. The kiosk's id comes from the review, the shop's details from the merchant, and the draft
 * shares its list of dishes with `menus`.
 */
import type { KioskReview } from '@/kiosk/kioskReview';
import { readKioskId } from '@/kiosk/ownedKioskBoard';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { type Merchant, tradeOfShop } from './merchant';
import { representativeOf } from './reviewedMenu';

export interface ApprovedMenu {
  review: KioskReview;
  merchant: Merchant;
}

/** What the registration's steps find of the approved menu, and of the shop that sells it. */
export function menuForEvent({ review, merchant }: ApprovedMenu): EventAddRouteParams {
  const menus = review.editableMenuItems;
  const kioskId = readKioskId(review.kioskJson);
  const storeInfo = { businessName: merchant.storeName, address: merchant.address, phone: merchant.phone };
  const { logoUri } = merchant;
  const kioskDraft = {
    kioskId,
    ...storeInfo,
    logoUri,
    ...tradeOfShop(review, merchant),
    menuItems: menus,
  };
  // Without a representative dish the key is left out, not set to undefined.
  const selectedMainItem = representativeOf(review);
  return {
    ...{ kioskId, kioskDraft, storeInfo, menus },
    ...(selectedMainItem && { selectedMainItem: { ...selectedMainItem } }),
  };
}

import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { menuIdOf } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import type { KioskReview } from '@/kiosk/kioskReview';
import { loadMiniHomeDraft, saveMiniHomeDraft, writtenOn } from '@/kiosk/miniHome/miniHomeDraft';
import { readKioskId } from '@/kiosk/ownedKioskBoard';
import { findDish } from '@/menu/findDish';
import { knownBy, type Merchant, tradeOfShop, UNNAMED_SHOP } from './merchant';
import { representativeOf } from './reviewedMenu';

/** Lets the shop's page on this phone sell what its kiosk sells. What else its merchant made of the page stays. */
export async function renewMiniHome(review: KioskReview, merchant: Merchant): Promise<void> {
  const owner = readAtom(idState);
  const representative = representativeOf(review);
  const { categoryKey } = tradeOfShop(review, merchant);
  // Where the name isn't known, the page asks for it.
  const businessName = merchant.storeName === UNNAMED_SHOP ? '' : merchant.storeName;
  try {
    const page = await loadMiniHomeDraft(owner);
    await saveMiniHomeDraft(owner, {
      categoryKey,
      ...page,
      // The page asks for the owner's own word, and the review may hold a guess.
      confirmedIndustryKey: knownBy(merchant, review.kioskJson).industryKey,
      kioskId: readKioskId(review.kioskJson),
      businessName: businessName || page?.businessName,
      address: merchant.address || page?.address,
      phone: merchant.phone || page?.phone,
      ...(page && writtenOn(page)),
      menuItems: review.editableMenuItems.map((item) => {
        const written = page && findDish(page.menuItems, item)?.extra;
        return { ...item, extra: { ...item.extra, ...written } };
      }),
      soldThen: review.editableMenuItems,
      representativeMenuId: representative && menuIdOf(representative),
      confirmationStatus: 'advertiser_confirmed',
    });
  } catch (error) {
    console.warn('[KIOSK_DRAFT_CACHE_SAVE_FAILED]', messageOf(error));
  }
}

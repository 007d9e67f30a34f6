import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { menuIdOf } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import type { KioskReview } from '@/kiosk/kioskReview';
import { withNews } from '@/kiosk/miniHome/followKiosk';
import { loadMiniHomeDraft, saveMiniHomeDraft, writtenOn } from '@/kiosk/miniHome/miniHomeDraft';
import { readKioskId } from '@/kiosk/ownedKioskBoard';
import { findDish } from '@/menu/findDish';
import { type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { knownBy, type Merchant, tradeOfShop, UNNAMED_SHOP } from './merchant';
import { representativeOf } from './reviewedMenu';

/** The page's menu beside the one that was just approved. */
function menuOfPage(page: MiniHomePayload | null, { editableMenuItems }: KioskReview) {
  const { menuItems: sold } = normalizeMiniHomePayload({ menuItems: editableMenuItems });
  if (page?.soldThen) return withNews(page, sold);
  // It came from elsewhere, and its dishes are numbered otherwise.
  const menuItems = sold.map((item) => {
    const own = page && findDish(page.menuItems, item);
    if (!own) return item;
    const hasPhoto = own.imageUri && !own.imageDisclosure && (!item.imageUri || item.imageDisclosure);
    const { imageUri, imageSource, imageDisclosure } = hasPhoto ? own : item;
    return { ...item, imageUri, imageSource, imageDisclosure, extra: { ...item.extra, ...own.extra } };
  });
  return { menuItems, soldThen: sold };
}

/** Lets the shop's page on this phone sell what its kiosk sells. What its merchant has written on the page stays. */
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
      ...menuOfPage(page, review),
      representativeMenuId: representative && menuIdOf(representative),
      confirmationStatus: 'advertiser_confirmed',
    });
  } catch (error) {
    console.warn('[KIOSK_DRAFT_CACHE_SAVE_FAILED]', messageOf(error));
  }
}

import { useAnswer } from '@/core/loading';
import type { KioskReview } from '@/kiosk/kioskReview';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { findMerchant, imageContextOf, knownBy, withIndustry } from './merchant';

/** The shop whose menu is under review, and the menu with the trade that follows from both. */
export function useMerchant(kept: KioskReview) {
  const findShop = () => findMerchant(kept.kioskJson);
  const [found] = useAnswer('merchant', findShop);
  // A new menu doesn't bring along what another phone knows of the shop.
  const [kiosk = null] = useAnswer(kept.kioskJson ? null : 'kiosk', loadOwnedKioskMenu);
  /** The trade that the owner has named, or approved before. */
  const industryKey = kept.confirmedIndustryKey || (found ? knownBy(found, kiosk).industryKey : '');
  const merchant = found ? { ...found, industryKey } : null;
  const review = merchant ? withIndustry(kept, merchant) : kept;
  return {
    /** Null until the phone has answered. */
    merchant,
    industryKey,
    review,
    findShop,
    imageContext: async () => imageContextOf({ ...(await findShop()), industryKey }, review),
  };
}

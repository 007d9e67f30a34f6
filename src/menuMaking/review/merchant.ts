import { parseBizRegTypeAndItem } from '@/advertiser/card/certificate';
import { changeAdvertiserProfile, loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { type Row, readText } from '@/core/values/read';
import { readShopForm } from '@/eventForm/shopForm';
import type { KioskReview } from '@/kiosk/kioskReview';
import { classifyIndustryWeighted, type IndustryClassificationResult } from '@/menu/industry/classifyIndustry';
import { buildMerchantImageContext, type MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { type MiniHomePayload, readConfirmedIndustry } from '@/menu/miniHome';

/** The shop whose menu it is, as far as the phone knows it. */
export interface Merchant {
  storeName: string;
  address: string;
  phone: string;
  homepage: string;
  logoUri: string;
  /** The text of the owner's card or certificate. */
  cardText: string;
  /** What its owner has called it; empty while they leave that to the menu. */
  industryKey: string;
}

/** What a reading leaves behind in place of letters: "?? 빵집", "정자??집". Some names ask something: "오늘 뭐 먹지?" */
const UNREADABLE = /[\uFFFD\u7559\uF9CD]|^\s*\?|\?\?\p{L}/u;

/** What a shop is called whose name isn't known yet. */
export const UNNAMED_SHOP = '퀼로라 매장';

/** `kiosk` is the shop's own as the server has it: a phone that has never met the shop learns it there. */
export async function findMerchant(kiosk: Row | null = null): Promise<Merchant> {
  const profile = await loadAdvertiserProfile(readAtom(idState));
  const { businessName, adress, logo } = readShopForm();
  const name = [businessName, profile?.businessName, readText(kiosk, 'businessName')].find(
    (known) => known?.trim() && !UNREADABLE.test(known),
  );
  const merchant = {
    storeName: name?.trim() ?? UNNAMED_SHOP,
    address: adress || profile?.address || readText(kiosk, 'address'),
    phone: profile?.phone || readText(kiosk, 'phone'),
    homepage: profile?.homepage ?? '',
    logoUri: logo || (profile?.logoUri ?? ''),
    cardText: profile?.rawText ?? '',
    industryKey: profile?.confirmedIndustryKey ?? '',
  };
  return knownBy(merchant, kiosk);
}

/** What the owner has called their trade on another phone, unless this one holds a word that the server lacks. */
export const knownBy = (merchant: Merchant, kiosk: Row | null): Merchant => ({
  ...merchant,
  industryKey: merchant.industryKey || readConfirmedIndustry(kiosk),
});

type Menu = Pick<KioskReview, 'editableMenuItems'>;

export const classifyMerchant = (
  { storeName, homepage, cardText }: Merchant,
  { editableMenuItems }: Menu,
): IndustryClassificationResult =>
  classifyIndustryWeighted({
    ...{ storeName, homepageText: homepage, businessCardText: cardText, ...parseBizRegTypeAndItem(cardText) },
    menuNames: editableMenuItems.map(({ name }) => name).filter(Boolean),
  });

/** What the shop sells, as its menu tells by now, until its owner names it themselves. Who has a menu sells food. */
const industryOf = (review: KioskReview, merchant: Merchant): string =>
  review.confirmedIndustryKey ||
  merchant.industryKey ||
  (classifyMerchant(merchant, review).recommended?.key ?? 'restaurant');

export const withIndustry = (review: KioskReview, merchant: Merchant): KioskReview =>
  review.editableMenuItems.length === 0 ? review : { ...review, confirmedIndustryKey: industryOf(review, merchant) };

/** The owner's word holds for every menu of their shop. */
export const keepIndustry = (confirmedIndustryKey: string) =>
  changeAdvertiserProfile({ confirmedIndustryKey }, { userId: readAtom(idState) });

/** What every search for a picture of the menu asks. */
export const imageContextOf = (
  { storeName, homepage, cardText, industryKey }: Merchant,
  { editableMenuItems, confirmedIndustryKey }: Menu & Pick<KioskReview, 'confirmedIndustryKey'>,
): MerchantImageContext => ({
  ...buildMerchantImageContext({
    ...{ storeName, confirmedIndustryKey, homepageUrl: homepage, businessCardText: cardText },
    menuItems: editableMenuItems,
  }),
  // The review also holds what was only guessed.
  isConfirmed: industryKey !== '' && industryKey === confirmedIndustryKey,
});

/** The trade of the shop, and how its page speaks of it. */
export function tradeOfShop(
  review: KioskReview,
  merchant: Merchant,
): Pick<MiniHomePayload, 'confirmedIndustryKey' | 'categoryKey'> {
  const confirmedIndustryKey = industryOf(review, merchant);
  return { confirmedIndustryKey, categoryKey: getIndustryCategoryDef(confirmedIndustryKey)?.page ?? 'food' };
}

/** The shop whose menu is under review, and the menu with the trade that follows from both. */
export function shopUnderReview(kept: KioskReview, found: Merchant) {
  /** The trade that the owner has named, or approved before. */
  const industryKey = kept.confirmedIndustryKey || found.industryKey;
  const merchant = { ...found, industryKey };
  const review = withIndustry(kept, merchant);
  const findShop = () => findMerchant(kept.kioskJson);
  return {
    merchant,
    industryKey,
    review,
    /** As it is by now. */
    findShop,
    imageContext: async () => imageContextOf({ ...(await findShop()), industryKey }, review),
  };
}

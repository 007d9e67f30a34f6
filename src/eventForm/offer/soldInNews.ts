import { industrySelling } from '@/core/industries/findIndustry';
import { ask } from '@/core/notice';
import { amountsIn } from '@/core/values/amountsIn';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type KioskMenu, normalizeMiniHomePayload } from '@/menu/miniHome';
import { findCommunityType } from '../communityTypes';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import type { Offer } from './offer';
import { offerKindOf } from './offerSubject';
import { readOffer } from './readOffer';

const SELLS = /할인|세일|특가|판매|팔아|팝니다/;

const isKnownToSell = ({ about }: Offer): boolean =>
  !('item' in about) || about.item === '' || (!about.item.includes(' ') && industrySelling(about.item) !== null);

/** Whether some words sell something; `open` where only their advertiser knows, as of "5천원으로 즐기는 영화제". */
export function saleIn(text: string, menus: readonly KioskMenu[]): 'sale' | 'open' | '' {
  // A shop may sell what its kiosk doesn't know.
  const readings = [menus, []].map((known) => readOffer(text, known));
  const isPriced = readings.some(({ offer: { about, off } }) => off || ('item' in about && about.regular !== null));
  if (!isPriced) return SELLS.test(text) && !amountsIn(text).length ? 'open' : '';
  // "동네 음악회 만원" names a price, and may be a gathering.
  const isCertain = readings.some(({ open, offer }) => open === '' && isKnownToSell(offer));
  return isCertain ? 'sale' : 'open';
}

export interface SoldInNews {
  text: string;
  isCertain: boolean;
}

/**
 * What news sell by their own words, whichever way they are registered; null where it is nothing. Neighbours may name a price
 * for a sofa or a room, but not for what their shop sells.
 */
export function soldInNews(form: RegistrationForm): SoldInNews | null {
  if (offerKindOf(form) !== 'general') return null;
  const kiosk = knownKioskMenu();
  const menus = kiosk ? normalizeMiniHomePayload(kiosk).menuItems : [];
  const isPrivate = findCommunityType(form.communityType)?.isPrivate === true;
  const found = [form.title, form.name].flatMap((text): SoldInNews[] => {
    const sale = saleIn(text, menus);
    const isOfShop = 'dish' in readOffer(text, menus).offer.about;
    return sale === '' || (isPrivate && !isOfShop) ? [] : [{ text: text.trim(), isCertain: sale === 'sale' }];
  });
  const open = found.filter(({ text }) => text !== form.submissionMeta.soldNothing);
  return found.find(({ isCertain }) => isCertain) ?? open[0] ?? null;
}

/** Why they can't go out as news; `way` leads on. */
export const tellSold = (text: string, way: string): string => `소식으로는 상품을 팔 수 없어요. ‘${text}’: ${way}`;

const NOTHING = 0;
const ANSWERS = [{ text: '아니요, 파는 게 없어요' }, { text: '네, 상품이에요' }];

/** Where the words don't tell, only their advertiser knows. */
export const isForSale = async (text: string): Promise<boolean> =>
  (await ask('', `‘${text}’\n\n손님이 사는 상품의 가격이나 할인인가요?`, ANSWERS)) !== NOTHING;

/** Keeps that nothing is for sale in these words. */
export function noteNothingSold(text: string): void {
  const { submissionMeta } = readForm();
  writeForm({ submissionMeta: { ...submissionMeta, soldNothing: text } });
}

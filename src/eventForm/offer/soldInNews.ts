import { industrySelling } from '@/core/industries/findIndustry';
import { sellsFood } from '@/core/industries/industryCategories';
import { ask } from '@/core/notice';
import { amountsIn } from '@/core/values/amountsIn';
import { isSameData } from '@/core/values/canonicalText';
import { REDUCTION } from '@/core/values/money';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type KioskMenu, normalizeMiniHomePayload } from '@/menu/miniHome';
import { findCommunityType } from '../communityTypes';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { isCompanyNews } from '../rewardType';
import type { Offer } from './offer';
import { offerKindOf } from './offerSubject';
import { readOffer } from './readOffer';

const SELLS = new RegExp(`${REDUCTION}|특가|판매|팔아|팝니다`);

const GATHERING = /(?:회|클래스|모임|교실|체험)$/;

/** Of a lesson or a ticket, the price may as well be what a gathering charges. */
function isFood(item: string): boolean {
  const trade = industrySelling(item);
  return trade !== null && sellsFood(trade) && !item.includes(' ') && !GATHERING.test(item);
}

const isKnownToSell = ({ about }: Offer): boolean => !('item' in about) || about.item === '' || isFood(about.item);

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

/** Headings say what news are about. All else that customers read may well name a charge, a prize or a gift. */
const HEADINGS = ['title', 'name'] as const;
const TEXTS = ['copywrite', 'introduce', 'target', 'method', 'benefit'] as const;
type NewsText = (typeof HEADINGS | typeof TEXTS)[number];

export interface SoldInNews {
  /** Of several, each stands on a line. */
  text: string;
  /** Where the first of them stands. */
  field: NewsText;
  isCertain: boolean;
}

const TELLS_SALE = /판매(?!자|처|량|점)|팔아|팝니다/;

/** The same of a text beside the headings: only what it says to be sold counts, and a dish of the kiosk at a price. */
function saleBeside(text: string, menus: readonly KioskMenu[]): 'sale' | 'open' | '' {
  const sale = saleIn(text, menus);
  if (TELLS_SALE.test(text) && amountsIn(text).length > 0) return sale;
  const { about, off } = readOffer(text, menus).offer;
  return sale === 'sale' && 'dish' in about && off && !('promotion' in off) ? 'open' : '';
}

const sentencesOf = (text: string | readonly string[]): string[] =>
  [text].flat().flatMap((line) => line.split(/(?<=[.!?])\s+|\n/));

/** Whether customers read the same in both. */
export const isSameNews = (one: RegistrationForm, other: RegistrationForm): boolean =>
  [...HEADINGS, ...TEXTS].every((field) => isSameData(one[field], other[field]));

/**
 * What news sell by their own words, whichever way they are registered; null where it is nothing. Neighbours may name a price
 * for a sofa or a room, but not for what their shop sells.
 */
export function soldInNews(form: RegistrationForm): SoldInNews | null {
  if (offerKindOf(form) !== 'general') return null;
  const kiosk = knownKioskMenu();
  const menus = kiosk ? normalizeMiniHomePayload(kiosk).menuItems : [];
  const isPrivate = findCommunityType(form.communityType)?.isPrivate === true;
  const told = (field: NewsText, text: string, sale: 'sale' | 'open' | ''): SoldInNews[] => {
    const isOfShop = 'dish' in readOffer(text, menus).offer.about;
    return sale === '' || (isPrivate && !isOfShop) ? [] : [{ text: text.trim(), field, isCertain: sale === 'sale' }];
  };
  // A company may well say what its products cost where it introduces them.
  const texts = isCompanyNews(form) ? [] : TEXTS;
  const found = [
    ...HEADINGS.flatMap((field) => told(field, form[field], saleIn(form[field], menus))),
    ...texts.flatMap((field) => sentencesOf(form[field]).flatMap((text) => told(field, text, saleBeside(text, menus)))),
  ];
  const certain = found.find(({ isCertain }) => isCertain);
  const answered = form.submissionMeta.soldNothing?.split('\n') ?? [];
  const open = found.filter(({ text }) => !answered.includes(text));
  const [first] = open;
  return certain ?? (first ? { ...first, text: [...new Set(open.map(({ text }) => text))].join('\n') } : null);
}

/** Why they can't go out as news; `way` leads on. */
export const tellSold = (text: string, way: string): string => `소식으로는 상품을 팔 수 없어요. ‘${text}’: ${way}`;

const NOTHING = 0;
const ANSWERS = [{ text: '아니요, 알리기만 해요' }, { text: '네, 팔아요' }];

/** Where the words don't tell, only their advertiser knows. */
export const isForSale = async (text: string): Promise<boolean> =>
  (await ask('', `‘${text}’\n\n이 소식으로 상품을 파시나요?`, ANSWERS)) !== NOTHING;

/** Keeps that nothing is for sale in these words, nor in those that were asked about before. */
export function noteNothingSold(text: string): void {
  const { submissionMeta } = readForm();
  const soldNothing = [submissionMeta.soldNothing, text].filter(Boolean).join('\n');
  writeForm({ submissionMeta: { ...submissionMeta, soldNothing } });
}

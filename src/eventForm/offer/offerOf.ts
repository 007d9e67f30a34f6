import { amountsIn } from '@/core/values/amountsIn';
import { wonOf, wonText } from '@/core/values/money';
import { isMissing, textOf } from '@/core/values/read';
import type { KioskMenu } from '@/menu/miniHome';
import type { RegistrationForm } from '../formFields';
import { shownRate } from './discountRate';
import { calculateDiscountPrice, priceChange, rateOfSale } from './eventPricing';
import { giftIn } from './giftIn';
import type { Offer, Terms } from './offer';
import { offerKindOf } from './offerSubject';
import { PROMOTIONS, readPromotion } from './promotion';
import { isLeastIn, readOffer } from './readOffer';

interface Price {
  /** By which an application says it; null while nobody has said what is taken off. */
  rate: number | null;
  paid: number;
}

/** What customers pay for one; null where the price is lower than what was named for it. */
export function priceUnder(off: Terms['off'], regular: number): Price | null {
  if (off === undefined) return { rate: null, paid: regular };
  if (off === null) return { rate: 0, paid: regular };
  if ('percent' in off) return { rate: off.percent, paid: calculateDiscountPrice(regular, off.percent) };
  if ('promotion' in off) return priceUnder({ percent: PROMOTIONS[off.promotion]?.rate ?? 0 }, regular);
  const paid = 'paid' in off ? off.paid : regular - off.won;
  const isLower = paid <= regular && (paid > 0 || 'paid' in off);
  return isLower ? { rate: rateOfSale(regular, paid), paid } : null;
}

/** The two fields that say it, as far as they can. */
export function priceFields(
  off: Terms['off'],
  regular: number | null,
): Pick<RegistrationForm, 'salePercent' | 'salePrice'> {
  const price = regular === null ? null : priceUnder(off, regular);
  if (price) return { salePercent: textOf(price.rate), salePrice: String(price.paid) };
  const isNamed = off && 'paid' in off;
  return {
    salePercent: off && 'percent' in off ? String(off.percent) : '',
    salePrice: isNamed ? String(off.paid) : '',
  };
}

type Prices = Pick<RegistrationForm, 'originPrice' | 'salePercent' | 'salePrice'>;

/** What is taken off, as far as two prices and a rate tell. A broken rate comes from a price that was `isNamed`. */
export function offIn({ originPrice, salePercent, salePrice }: Prices, isNamed = false): Terms['off'] {
  const paid = wonOf(salePrice);
  const rate = Number(salePercent);
  const isReduced = paid !== null && paid !== wonOf(originPrice);
  if (isReduced && (!rate || isNamed || !Number.isInteger(rate))) return { paid };
  if (isMissing(salePercent)) return undefined;
  return rate ? { percent: rate } : null;
}

/** Drafts of older versions and what others prepare say no more than their prices. */
function termsIn(form: RegistrationForm): Terms {
  const { promotionType } = readPromotion(form);
  const named = wonOf(form.submissionMeta.ownerConfirmedFields.salePrice);
  const off = offIn(form, named !== null && named === wonOf(form.salePrice));
  return { off: promotionType === 'percent' ? off : { promotion: promotionType }, who: 'all', words: '' };
}

const namesPrice = (line: string): boolean =>
  amountsIn(line).some(({ role }) => role !== 'beside') || Boolean(readOffer(line, []).offer.off);

/** Between what may be said of different things: "소금빵 3,000원이고 라떼 2,500원". */
export const CLAUSES = /,\s*(?!\d{3})|(?<=[이드]고|드리고|인데)\s+/;

/** The gift that stands beside a plain price: "앙버터 3천원, 쿠키도 드려요". What a price depends on may hold for its gift as well. */
function giftBeside(line: string): string {
  const clauses = line.split(CLAUSES);
  const isPlain = clauses.filter(namesPrice).every((clause) => readOffer(clause, []).offer.words === '');
  const others = clauses.filter((clause) => !namesPrice(clause)).join(', ');
  return isPlain ? giftIn(others) : '';
}

/** What was said for everybody, once they pay another price than it names: a gift still stands, "만원에 해드려요" doesn't. */
export const besidePrice = ({ who, words }: Terms): string =>
  who === 'some'
    ? words
    : words
        .split('\n')
        .map((line) => (namesPrice(line) ? giftBeside(line) : line))
        .filter(Boolean)
        .join('\n');

/** How the event is sold. What was said counts for as long as the form's price is the one that followed from it. */
export function termsOf(form: RegistrationForm): Terms {
  const { terms } = form.submissionMeta;
  if (!terms) return termsIn(form);
  const { salePercent, salePrice } = priceFields(terms.off, wonOf(form.originPrice));
  const isStill = form.salePercent === salePercent && form.salePrice === salePrice;
  return isStill ? terms : { ...termsIn(form), words: besidePrice(terms), who: terms.who };
}

function aboutOf(form: RegistrationForm): Offer['about'] {
  const { productName, canonicalSubject, kioskConfirmedRegularPrice: price, originPrice, name, title } = form;
  if (offerKindOf(form) === 'general') return { news: name || title };
  const id = canonicalSubject?.subjectId;
  return id && price !== null
    ? { dish: { id, name: productName, unitPrice: price } }
    : { item: productName, regular: wonOf(originPrice) };
}

/** What the form offers. */
export const offerOf = (form: RegistrationForm): Offer => ({ about: aboutOf(form), ...termsOf(form), by: 'said' });

/** Why nobody can pay it: what is taken off one price may be more than another. */
export function priceRefusal(offer: Pick<Offer, 'about' | 'off'>): string {
  const regular = regularOf(offer);
  return regular !== null && !priceUnder(offer.off, regular) ? '판매가격은 정상가격보다 저렴해야 합니다.' : '';
}

export const nameOf = ({ about }: Offer): string =>
  'dish' in about ? about.dish.name : 'item' in about ? about.item : '';

/** What is sold as if it stood on a kiosk; null where nobody has named it. */
export const soldIn = ({ about }: Offer): KioskMenu | null => {
  if ('dish' in about) return about.dish;
  return 'item' in about && (about.item || about.regular)
    ? { id: '', name: about.item, unitPrice: about.regular }
    : null;
};

/** Whether its regular price has still to be asked for. */
export const lacksPrice = ({ about }: Offer): boolean => 'item' in about && about.item !== '' && about.regular === null;

/** What it costs without the offer; null where nobody has said it, and of news. */
export const regularOf = ({ about }: Pick<Offer, 'about'>): number | null =>
  'dish' in about ? about.dish.unitPrice : 'item' in about ? about.regular : null;

/** Something that no kiosk sells yet, at a price of its owner's word. */
export const isNewProduct = ({ about }: Offer): boolean =>
  'item' in about && about.item !== '' && about.regular !== null;

/** What stands behind a price that is only the least of what is paid: "70,000원부터". */
export const behindPrice = ({ words }: Terms, won: number): string => (isLeastIn(words, won) ? '부터' : '');

/** What everybody pays, as customers read it; empty where nobody has said it, and of news. */
export function priceOf(offer: Offer): string {
  const { about, off } = offer;
  if ('news' in about) return '';
  const regular = regularOf(offer);
  const label = off && 'promotion' in off && PROMOTIONS[off.promotion]?.label;
  const price = regular ? priceUnder(off, regular) : null;
  if (regular && label && label !== '무료') return `${wonText(regular)} · ${label}`;
  if (regular && price) return priceChange(regular, price.paid) + behindPrice(offer, price.paid);
  if (!off) return regular ? wonText(regular) : '';
  if ('percent' in off) return `${shownRate(off.percent)}% 할인`;
  if ('won' in off) return `${wonText(off.won)} 할인`;
  return 'paid' in off ? wonText(off.paid) + behindPrice(offer, off.paid) : textOf(label);
}

/** The offer in the words that customers read: "손만두 (5개) · 6,000원 → 3,000원 · 점심에만". */
export function tellOffer(offer: Offer): string {
  const { about, who } = offer;
  const words = offer.words.replaceAll('\n', ', ');
  if ('news' in about) return about.news;
  const name = nameOf(offer);
  const price = priceOf(offer);
  const parts = who === 'all' ? [name, price, words] : [name, `「${words}」`, price && `그 밖에는 ${price}`];
  return parts.filter(Boolean).join(' · ');
}

/** What all customers pay, without a word more. */
export const tellForAll = (offer: Offer): string =>
  'news' in offer.about
    ? offer.about.news
    : [nameOf(offer), priceOf({ ...offer, who: 'all' })].filter(Boolean).join(' · ');

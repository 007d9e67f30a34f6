import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { REDUCTION, TAKES_OFF } from '@/core/values/money';
import type { OfferAmounts } from '../offer/promotion';
import type { EventText } from '../textLimits';

/** What an event says of its offer. */
export interface OfferTexts extends Record<EventText, string> {
  productName: string;
}

/** Stands for the product's name, whose own figures promise nothing. */
const PRODUCT = '◆';

/** Title and feature speak of the offer alone. The introduction may list the whole menu. */
const aboutOffer = ({ productName, ...texts }: OfferTexts, field: EventText): string =>
  field === 'introduce'
    ? texts.introduce
        .split(/[\n·!?]|\.\s/)
        .filter((part) => part.includes(productName))
        .join('\n')
    : texts[field];

/** One more, or the thing itself, for nothing: "1+1", "두 개 사면 하나 더", "친구도 무료", but not "무료 주차". */
const PROMOTION =
  /(?<!\d)[12]\s?\+\s?1(?!\d)|[원투]\s?플러스\s?원|(?:(?:하나|둘|[한두12]\s?[개잔판])[를을]?\s?(?:사|사시|구매하|주문하)면\s?)?(?:하나|[한1]\s?[개잔판])\s?더(?![가-힣])|(?<!(?:주차|배송|배달|포장)\s?)(?:무료|공짜)(?!로?\s?(?:주차|배송|배달|택배|포장|음료|상담|체험|시식|시음|리필|쿠폰|토핑))/;
/** "두 개 사면 하나 더" is what others call 2+1, and a friend who comes for nothing 1+1. */
const isCalled = (label: string, promotion: string): boolean =>
  /무료|공짜/.test(promotion) ? label !== '' : label === (/^[2투두둘]/.test(promotion) ? '2+1' : '1+1');

/** Whether a text gives something away, whatever else is paid. */
export const givesAway = (text: string): boolean => PROMOTION.test(text);

const DISCOUNT = new RegExp(`${REDUCTION}(?!마트|점|매장|권|보다|[즈러링]|[은도]?\\s?(?:없|안\\s))`);

export const promisesDiscount = (text: string): boolean => DISCOUNT.test(text);

/** What of a text is true while nothing is taken off the price. */
export const withoutDiscount = (text: string): string =>
  text
    .split(/(?<=[.!?~]\s+|\n)/)
    .filter((sentence) => !promisesDiscount(sentence))
    .join('')
    .trim();

/** The customer pays the regular price, and gets nothing more for it. */
export const isFullPrice = ({ rate, label }: OfferAmounts): boolean => rate === 0 && label === '';

const ASKED = /^(?:에(?!서)|으로|\s*(?:특가|균일가))/;
const SPECIAL = '\\s*(?:특별\\s*|깜짝\\s*)?';
const NAMES_DISCOUNT = new RegExp(`^${SPECIAL}${REDUCTION}`);
/** "카카오 70% 초콜릿" takes nothing off. */
const IS_DISCOUNT = new RegExp(`^(?:${SPECIAL}(?:${REDUCTION}|${TAKES_OFF}|싸)|(?!\\s*[가-힣a-z])|[에을로]|으로)`, 'i');

interface Said extends SaidAmount {
  words: string;
}

/** What a text says of the price, without charges, conditions and what an introduction lists as the menu. */
function pricesIn(text: string, isList: boolean): Said[] {
  return amountsIn(text).flatMap((said) => {
    const { role, index, length } = said;
    const behind = text.slice(index + length);
    const [reduced = ''] = role === 'takenOff' ? (NAMES_DISCOUNT.exec(behind) ?? []) : [];
    const words = text.slice(index, index + length) + reduced;
    const counts = role === 'rate' ? /^[반절]/.test(words) || IS_DISCOUNT.test(behind) : !isList || ASKED.test(behind);
    return counts && role !== 'beside' && role !== 'former' ? [{ ...said, words }] : [];
  });
}

/** The figure that isn't so where none of its kind is; what nobody knows yet contradicts nothing. */
function untrueIn(said: readonly Said[], { origin, price, rate }: OfferAmounts): string {
  const [rates, others] = [said.filter(({ role }) => role === 'rate'), said.filter(({ role }) => role !== 'rate')];
  // "33%" is what people say of 33.3.
  const isRate = ({ figure }: Said) => rate === null || Math.abs(figure - rate) < 1;
  if (rates[0] && !rates.some(isRate)) return rates[0].words;
  if (price === null) return '';
  const isPrice = ({ role, figure }: Said) =>
    figure === price || (role !== 'open' && (rate === null || (origin !== null && figure === origin - price)));
  // "3,000원, 오늘은 반값!" begins at the regular price.
  const isBegun = ({ figure }: Said) => rates.length > 0 && figure === origin;
  return others.some(isPrice) ? '' : (others.find((one) => !isBegun(one))?.words ?? '');
}

/**
 * How a text names a price, a discount or a promotion that isn't the event's; empty where it names none. It may be that of
 * other customers or of another dish: only its advertiser knows. `former` are amounts that the event had before: they are
 * out of date wherever they stand.
 */
export function otherOfferIn(
  texts: OfferTexts,
  field: EventText,
  offer: OfferAmounts,
  former: readonly string[] = [],
): string {
  const text = aboutOffer(texts, field);
  // "14,000원" doesn't name 4,000원.
  const isNamed = (amount: string) => new RegExp(`(?<![\\d.,])${amount.replace('.', '\\.')}`).test(text);
  const named = former.find(isNamed);
  if (named) return named;
  const besidesName = texts.productName ? text.replaceAll(texts.productName, PRODUCT) : text;
  const other = untrueIn(pricesIn(besidesName, field === 'introduce'), offer);
  // A longer text may speak of what else the shop gives.
  if (other || field === 'introduce') return other;
  const [promotion = ''] = PROMOTION.exec(besidesName) ?? [];
  // Where nothing is taken off, it may be the gift.
  const isOther = promotion !== '' && !isCalled(offer.label, promotion) && offer.price !== 0;
  if (isOther && (offer.label || offer.rate)) return promotion;
  return field === 'title' && isFullPrice(offer) ? (DISCOUNT.exec(besidesName)?.[0] ?? '') : '';
}

import { AMOUNT, HALF_PRICE, RATE, rateIn, wonOf } from '@/core/values/money';
import { AT_START, BEHIND_PRODUCT, FREE, FREE_PRODUCT, PRODUCT } from '../offer/freeProduct';
import { isConditional, offerForAll } from '../offer/offerConditions';
import type { OfferAmounts } from '../offer/promotion';
import type { EventText } from '../textLimits';

/** What an event says of its offer. */
export interface OfferTexts extends Record<EventText, string> {
  productName: string;
}

/** Title and feature speak of the offer alone. The introduction may list the whole menu. */
const aboutOffer = (texts: OfferTexts, field: EventText): string =>
  field === 'introduce'
    ? texts.introduce
        .split(/[\n·!?]|\.\s/)
        .filter((part) => part.includes(texts.productName))
        .join('\n')
    : texts[field];

const OTHERS = '정가|원래|평소|추가|최대|쿠폰|적립|카드|화폐|포장|배달비|배송비|택배비|보증금|예약금|주문';
const CONDITIONS = String.raw`이상|(?:주문|구매|결제|포장)\s?시|[하시으]면`;
/** "정가 3,000원", "배달비 3,000원" and "2개 이상 주문하시면 10% 할인" don't say what the customer pays. */
const BESIDES = String.raw`(?<!(?:${OTHERS}|${CONDITIONS})\s*)`;
/** "3,000원에서" and "10,000원 이상" ask for nothing. */
const ASKED = String.raw`(?=에(?!서)|으로|\s*(?:특가|균일가))`;
const LISTED = String.raw`(?=\s*(?:$|[.,!?~)\]\n${PRODUCT}]))`;

const PRICES = new RegExp(`${BESIDES}${AMOUNT}(?:${ASKED}|${LISTED})`, 'g');
const PRICES_IN_MENU = new RegExp(`${BESIDES}${AMOUNT}${ASKED}`, 'g');
const REDUCED = String.raw`\s*(?:특별\s*|깜짝\s*)?(?:할인|세일|off|dc)`;

const DISCOUNTS = new RegExp(`${BESIDES}(?:${RATE}(?=${REDUCED})|${HALF_PRICE})|${FREE_PRODUCT}`, 'gi');
const SAVINGS = new RegExp(`${BESIDES}(${AMOUNT})${REDUCED}(?!가)`, 'gi');

/** The amount that a text promises to take off while the event takes off another; empty where it is true. */
function untrueSavingIn(text: string, { origin, price, rate }: OfferAmounts): string {
  // Of several items for one price nobody can say what is taken off.
  if (origin === null || price === null || rate === null) return '';
  const savings = [...text.matchAll(SAVINGS)];
  // "2,400원 할인 판매" names what is paid.
  const isTrue = savings.some(([, amount]) => [origin - price, price].some((won) => won === wonOf(amount)));
  return isTrue ? '' : (savings[0]?.[0] ?? '');
}

/** In percent; null where the words name none. */
const rateOf = (discount: string): number | null => (/무료|공짜/.test(discount) ? 100 : rateIn(discount));

/** The discount, or else the price, that a text promises while the event has another; empty where it is true. */
function untrueIn(text: string, prices: RegExp, offer: OfferAmounts): string {
  const { origin, price, rate } = offer;
  const saving = untrueSavingIn(text, offer);
  if (saving) return saving;
  const discounts = text.match(DISCOUNTS) ?? [];
  // "33%" is what people say of 33.3.
  const isTrue = (discount: string) => rate !== null && Math.abs((rateOf(discount) ?? rate) - rate) < 1;
  if (rate !== null && discounts.length > 0 && !discounts.some(isTrue)) return discounts[0] ?? '';
  const named = text.match(prices) ?? [];
  if (price === null || named.some((amount) => wonOf(amount) === price)) return '';
  // "3,000원, 오늘은 반값!" begins at the regular price.
  const isReduced = discounts.length > 0 || text.search(SAVINGS) >= 0;
  return named.find((amount) => !(isReduced && wonOf(amount) === origin)) ?? '';
}

const ONE = String.raw`(?:하나|[한1]\s?[개잔판])`;
const BOUGHT = String.raw`(?:${ONE}|둘|[두2]\s?[개잔판])[를을]?\s?(?:사|사시|구매하|주문하)면\s?`;
const ONE_MORE = String.raw`(?:${BEHIND_PRODUCT}|${AT_START})(?:${BOUGHT})?${ONE}\s?더(?![가-힣])`;
const PROMOTIONS = new RegExp(
  String.raw`${BESIDES}(?:(?<!\d)[12]\s?\+\s?1(?!\d)|[원투]\s?플러스\s?원)|${ONE_MORE}`,
  'g',
);

/** "두 개 사면 하나 더" is what others call 2+1. */
const labelOf = (promotion: string): string => (/^[2투두둘]/.test(promotion) ? '2+1' : '1+1');

/** "친구도 무료" promises one more for nothing; "친구도 무료 주차" doesn't. */
const FREE_GUEST = new RegExp(String.raw`(?:친구|지인|동반인|동반자|일행|가족|연인|짝꿍)(?:도|까지|은|는)?\s?${FREE}`);

/** The "1+1", "2+1" or free guest that a text promises while the event has another offer; empty where it is true. */
function untruePromotionIn(text: string, { label, rate, price }: OfferAmounts): string {
  // Where nothing is taken off, it may be the gift.
  if (!label && !rate) return '';
  const other = text.match(PROMOTIONS)?.find((promotion) => labelOf(promotion) !== label);
  const guest = !label && price ? text.match(FREE_GUEST)?.[0] : undefined;
  return other ?? guest ?? '';
}

/** "첫 방문 손님만 반값" says nothing of what others pay. */
const withoutConditions = (text: string): string =>
  text
    .split('\n')
    .map((line) => (isConditional(line) ? offerForAll(line) : line))
    .join('\n');

/** The customer pays the regular price, and gets nothing more for it. */
export const isFullPrice = ({ rate, label }: OfferAmounts): boolean => rate === 0 && label === '';

/** "할인마트" is a shop, "할인 없이도" and "할인보다" promise none, and 세일즈 is a trade. */
const DISCOUNT = new RegExp(
  String.raw`${BESIDES}(?:할인(?!마트|점|매장|권|보다|[은도]?\s?(?:없|안\s))|세일(?!마트|점|매장|[즈러링]))`,
);

/** The discount for everybody that a sentence promises without a figure: "학생 할인" and "두 개 사면 할인" are for some. */
const discountIn = (sentence: string): string => (isConditional(sentence) ? '' : (DISCOUNT.exec(sentence)?.[0] ?? ''));

/** What of a text is true while nothing is taken off the price. */
export const withoutDiscount = (text: string): string =>
  text
    .split(/(?<=[.!?~]\s+|\n)/)
    .filter((sentence) => !discountIn(sentence))
    .join('')
    .trim();

/**
 * How a text names a price, a discount or a promotion that isn't the event's; empty where it names none. `former` are
 * amounts that the event had before: they are out of date wherever they stand. An amount of `offer` that is null
 * contradicts no text.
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
  // "3,000원 소금빵" names its price as "소금빵 3,000원" does.
  const besidesName = texts.productName ? text.replaceAll(texts.productName, PRODUCT) : text;
  const forAll = withoutConditions(besidesName);
  if (field === 'introduce') return untrueIn(forAll, PRICES_IN_MENU, offer);
  const words = untrueIn(forAll, PRICES, offer) || untruePromotionIn(besidesName, offer);
  // A longer text may speak of what else the shop sells.
  return words || (field === 'title' && isFullPrice(offer) ? discountIn(besidesName) : '');
}

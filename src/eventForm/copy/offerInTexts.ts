import { AMOUNT, percentOf, RATE, wonOf } from '@/core/values/money';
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
const LISTED = String.raw`(?=\s*(?:$|[.,!?~)\]\n]))`;

const PRICES = new RegExp(`${BESIDES}${AMOUNT}(?:${ASKED}|${LISTED})`, 'g');
const PRICES_IN_MENU = new RegExp(`${BESIDES}${AMOUNT}${ASKED}`, 'g');
const REDUCED = String.raw`\s*(?:특별\s*|깜짝\s*)?(?:할인|세일|off|dc)`;
const DISCOUNTS = new RegExp(`${BESIDES}${RATE}(?=${REDUCED})`, 'gi');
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

/** The discount, or else the price, that a text promises while the event has another; empty where it is true. */
function untrueIn(text: string, prices: RegExp, offer: OfferAmounts): string {
  const { origin, price, rate } = offer;
  const saving = untrueSavingIn(text, offer);
  if (saving) return saving;
  const discounts = text.match(DISCOUNTS) ?? [];
  // "33%" is what people say of 33.3.
  const isTrue = (discount: string) => rate !== null && Math.abs((percentOf(discount) ?? rate) - rate) < 1;
  if (rate !== null && discounts.length > 0 && !discounts.some(isTrue)) return discounts[0] ?? '';
  const named = text.match(prices) ?? [];
  if (price === null || named.some((amount) => wonOf(amount) === price)) return '';
  // "3,000원, 오늘은 반값!" begins at the regular price.
  const isReduced = discounts.length > 0 || /반값|절반/.test(text) || text.search(SAVINGS) >= 0;
  return named.find((amount) => !(isReduced && wonOf(amount) === origin)) ?? '';
}

const PROMOTIONS = new RegExp(String.raw`${BESIDES}(?<!\d)[12]\s?\+\s?1(?!\d)`, 'g');

/** "친구도 무료" promises one more for nothing; "친구도 무료 주차" doesn't. */
const FREE_GUEST =
  /(?:친구|지인|동반인|동반자|일행|가족|연인|짝꿍)(?:도|까지|은|는)?\s?(?:무료|공짜)(?!\s?(?:주차|배송|배달|포장|음료|상담|체험|시식))/;

/** The "1+1", "2+1" or free guest that a text promises while the event has another offer; empty where it is true. */
function untruePromotionIn(text: string, { label, rate, price }: OfferAmounts): string {
  // Where nothing is taken off, it may be the gift.
  if (!label && !rate) return '';
  const other = text.match(PROMOTIONS)?.find((promotion) => promotion.replace(/\s/g, '') !== label);
  const guest = !label && price ? text.match(FREE_GUEST)?.[0] : undefined;
  return other ?? guest ?? '';
}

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
  if (field === 'introduce') return untrueIn(text, PRICES_IN_MENU, offer);
  // "3,000원 소금빵" names its price as "소금빵 3,000원" does.
  const besidesName = texts.productName ? text.replaceAll(texts.productName, '.') : text;
  return untrueIn(besidesName, PRICES, offer) || untruePromotionIn(besidesName, offer);
}

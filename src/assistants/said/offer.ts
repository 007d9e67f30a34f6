import { POLITE } from '@/core/text/polite';
import { AMOUNT, DISCOUNT, HALF_PRICE, RATE, rateIn, wonOf } from '@/core/values/money';
import { NUMERAL } from '@/core/values/numerals';
import { normalizeText } from '@/core/values/read';
import { calculateDiscountPrice, rateOfSale } from '@/eventForm/offer/eventPricing';
import { givesAway } from '@/eventForm/offer/freeProduct';
import { offerForAll } from '@/eventForm/offer/offerConditions';
import { ABOUT_ADVERTISING } from '../agent/extractAgentFields';
import { isPriceOf } from './soldItem';

const LEAST_PRICE = 100;

/** What stands before or behind an amount says what it is for. */
const IS_CHARGE = /(?:배송|배달|택배|대여|보증|최소|[시일주월]급|연봉|급여|일당)\S*(?:\s*주문\S*)?\s*$/;
const IS_CONDITION =
  /^(?:어치)?\s*(?:이상|이하|넘|초과|미만|까지|사이|상당|적립|(?:할인\s*)?쿠폰|상품권|당\s)|^[을를씩]?\s*(?:올[라랐]|인상|추가)|^(?:어치)?[을를]?\s*(?:구매|결제|주문|사시|쓰시)/;
const TAKEN_OFF = /^[을를씩만]?\s*(?:할인(?!가|된|율|\s*\d|은\s*\d)|깎|빼|세일|싸게|저렴|내[렸려리]|낮[췄춰추])/;
const REDUCED_BEFORE = /(?:할인|행사|이벤트|세일|특)(?:된\s*)?가(?:격)?(?:은|는|이)?\s*$/;
const REDUCED =
  /^(?:(?:에|으로|로)\s*(?:해\s*)?(?:드|팔(?!던|았)|팝|판매(?!하던|했)|할인|깎|낮[추춰]|모[시십]|즐기|만나|내[리려]|줄|주|줍|가져|사\s?가|데려)|(?:에|만)?\s*받(?!던|았))/;
const RAISED = /^(?:으로|로)\s*(?:올[리려]|인상)/;
const REGULAR_BEFORE = /(?:정가|정상가|원래|원가|기존|(?<!할인\s*)가격)(?:\s*가격|가|격)?(?:은|는|이|가)?\s*$/;
/** The same where nothing else can be meant. */
const FORMERLY_BEFORE = /(?:정가|정상가|원래|원가|기존)(?:\s*가격|가)?(?:은|는)?\s*$/;
/** "2,000원이요, 원래는 3,000원" */
const LEADS_BACK = new RegExp(`^(?:${POLITE}|인데요?|이지만)?[\\s,.]*${FORMERLY_BEFORE.source}`);
/** Between two prices: "5,000원에서 3,000원", "5,000원짜리 케이크를 3,000원". Other words speak of another thing. */
const LEADS_DOWN =
  /^(?:(?:짜리|인|(?:에\s*)?(?:하던|하는|이던|받던|받는|팔던))(?:\s*[가-힣]+){0,3}[을를]?|짜리|인[데디]요?|이지만|이?던|였는데|이었는데|에서|[→>]|->|지금은?|이제(?:는|부터)?|오늘(?:은|부터)?|(?:이번\s*)?(?:행사|이벤트)(?:\s*(?:때|기간))?(?:엔|에는|에|는)?|할인(?:해서|된|하면|하여)?|깎아서?|내려서?|특가|단돈|딱|[\s,.])+$/;

const TAKEN_OFF_BEFORE = new RegExp(`(?<!${RATE}\\s*)할인(?:은|액은?|금액은?)?\\s*$`);
const REDUCTION = `${DISCOUNT}\\s*(?:할인|세일)?`;
const BEHIND_RATE = new RegExp(`${REDUCTION}[^\\d]*$`);
/** "30% 할인해서", "반값인" */
const BY_RATE = new RegExp(`${REDUCTION}\\s*(?:해서|하면|하여|된|인|으로|에|깎아서?|깎으면)(?:\\s*가격[은이]?)?\\s*$`);

/** The amounts of one sentence, in won. */
interface Amounts {
  regular?: number;
  /** What is paid after the discount. */
  reduced?: number;
  takenOff?: number;
  /** An amount behind the discount: "30% 할인, 7,000원". What it is depends on the price that is known. */
  behindRate?: number;
}

function amountsIn(sentence: string): Amounts {
  const text = offerForAll(normalizeText(sentence))
    .replace(new RegExp(`^${NUMERAL}$`), '$&원')
    .replace(/((?:가격?|정가)(?:은|는)?\s*)(\d[\d,]{2,})(?![\d,]*\s*[원천만%])/g, '$1$2원');
  const found: Amounts = {};
  if (ABOUT_ADVERTISING.test(text)) return found;
  let end = 0;
  for (const { 0: amount, index } of text.matchAll(new RegExp(AMOUNT, 'g'))) {
    const won = wonOf(amount);
    const before = text.slice(0, index);
    const after = text.slice(index + amount.length);
    const between = text.slice(end, index);
    if (won === null || won < LEAST_PRICE || IS_CHARGE.test(before) || IS_CONDITION.test(after)) continue;
    const isFormer = FORMERLY_BEFORE.test(before);
    if (TAKEN_OFF.test(after) || TAKEN_OFF_BEFORE.test(before)) found.takenOff ??= won;
    else if (!isFormer && (REDUCED.test(after) || REDUCED_BEFORE.test(before) || BY_RATE.test(before)))
      found.reduced ??= won;
    else if (BEHIND_RATE.test(before) && !REGULAR_BEFORE.test(before)) found.behindRate ??= won;
    else if (found.regular !== undefined && won > found.regular && LEADS_BACK.test(between)) {
      found.reduced ??= found.regular;
      found.regular = won;
    } else if (found.regular === undefined || RAISED.test(after) || (won > found.regular && /^으?로/.test(after)))
      found.regular = won;
    else if (won < found.regular && !/^[\s,.]*$/.test(between) && LEADS_DOWN.test(between)) found.reduced ??= won;
    end = index + amount.length;
  }
  return found;
}

const RATE_ALONE = new RegExp(
  `^${RATE}(?:로|만|${POLITE})?\\s*(?:(?:해|올려|내려|바꿔|고쳐)\\s?주세요|할게요|해요)?[.!]*$`,
);

/** Beside a rate: "전 품목 30%", "20프로 빼 드려요". */
const TAKES_OFF = new RegExp(`할인|세일|깎|빼\\s?[드줘줍]|싸게|(?:품목|메뉴|전부|모두)\\s*${RATE}`);

/** "반값은 너무 싸요", "공짜는 안 돼요" */
const REFUSED = new RegExp(
  `(?:${DISCOUNT}\\s*(?:할인|세일)?|공짜|무료)(?:로)?[은는도]?\\s*(?:너무|좀|안\\s|못\\s|싫|말고|아니|없|어려|힘들)\\S*`,
  'g',
);

/** "100% 우리밀 소금빵 20% 할인" names two rates. */
const REDUCING = new RegExp(`${DISCOUNT}(?=[을를씩]?\\s*(?:할인|세일|깎|빼|싸게))`);

/** The discount in a sentence, in percent. Coffee that is made of 100% arabica isn't free. */
function discountIn(sentence: string, productName?: string): number | null {
  const text = offerForAll(normalizeText(sentence)).replace(REFUSED, '');
  if (givesAway(text, productName ?? '')) return 100;
  const isOffered = RATE_ALONE.test(text) || TAKES_OFF.test(text);
  const percent = rateIn(REDUCING.exec(text)?.[0] ?? (isOffered ? text : new RegExp(HALF_PRICE).exec(text)?.[0]));
  return percent !== null && percent <= 100 ? percent : null;
}

export interface SaidOffer {
  /** In won; null where neither the sentence nor the registration names it. */
  origin: number | null;
  /** In percent; null where the sentence names none. */
  rate: number | null;
  /** In won: what is taken off a price that is still to be named. */
  takenOff?: number;
  /** In won: what customers pay, where the sentence names that itself. */
  paid?: number;
}

/** The price before the discount, where it is a round one: "20% 할인해서 8,000원" began at 10,000. */
function priceBefore(paid: number, rate: number): number | null {
  const price = rate < 100 ? Math.round((paid * 100) / (100 - rate)) : 0;
  return price % 10 === 0 && calculateDiscountPrice(price, rate) === paid ? price : null;
}

/** In won; null where nobody has named it. */
export interface KnownPrices {
  /** What the kiosk shows is the only regular price that is ever accepted. */
  shown: number | null;
  /** Without a kiosk, the regular price that was named before counts. */
  named: number | null;
  /** What customers pay by what was said before. */
  paid?: number | null;
  /** What is sold, where that is known: "소금빵 공짜로 드려요" may as well offer a gift. */
  productName?: string;
}

const NAMES_REGULAR = /정가|정상가|원래|원가|기존/;

/**
 * Once a discount is known, a lower price alone is what customers pay: repeated or corrected, it isn't reduced again. Below
 * the one on the kiosk it can be nothing else.
 */
function amountsBeside(sentence: string, { shown, named, paid, productName = '' }: KnownPrices): Amounts {
  const { regular, ...others } = amountsIn(sentence);
  const before = shown ?? named ?? 0;
  const isOfKiosk = shown !== null && isPriceOf(productName, sentence);
  const isPaid = regular !== undefined && regular < before && (isOfKiosk || (paid ?? before) < before);
  if (!isPaid || others.reduced !== undefined || NAMES_REGULAR.test(sentence)) return { regular, ...others };
  return { ...others, reduced: regular };
}

/**
 * What a sentence says of the price; null where it says nothing of it, or contradicts what is known. Registrations know a
 * discount by its rate. `promised` is what was to be taken off before anybody had named a price.
 */
export function offerIn(sentence: string, prices: KnownPrices, promised?: number): SaidOffer | null {
  const { shown, named } = prices;
  const { regular, reduced, behindRate, ...said } = amountsBeside(sentence, prices);
  const spoken = discountIn(sentence, prices.productName);
  const isOpen = spoken === null && reduced === undefined && behindRate === undefined;
  const takenOff = said.takenOff ?? (isOpen ? promised : undefined);
  const known = shown ?? regular ?? named;
  const isPaid = behindRate !== undefined && known !== null && behindRate < known;
  const sale = reduced ?? (isPaid ? behindRate : undefined);
  // "30% 할인, 7,000원" may be either price: it is left to be asked for.
  const first = spoken === null || sale === undefined ? sale : priceBefore(sale, spoken);
  const origin = known ?? first ?? null;
  const paid = takenOff !== undefined && origin !== null ? origin - takenOff : sale;
  const isLess = origin !== null && paid !== undefined && paid >= 0 && paid < origin;
  const exact = isLess ? rateOfSale(origin, paid) : null;
  // "33% 할인해서 3,000원": who names both has rounded the rate.
  const isRounded = exact !== null && Math.round(exact) === spoken;
  if (spoken !== null && paid !== undefined && origin !== null && !isRounded) return null;
  // "소금빵 3천원에 팔아요" at the kiosk's own price takes nothing off.
  const rate = exact ?? spoken ?? (shown !== null && reduced === shown ? 0 : null);
  if (origin === null && said.takenOff !== undefined) return { origin, rate, takenOff };
  const isSaid = rate !== null || regular !== undefined || sale !== undefined;
  return isSaid ? { origin, rate, ...(isLess && spoken === null && takenOff === undefined && { paid }) } : null;
}

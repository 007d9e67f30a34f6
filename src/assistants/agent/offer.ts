import { AMOUNT, percentOf, RATE, wonOf } from '@/core/values/money';
import { NUMERAL } from '@/core/values/numerals';
import { normalizeText } from '@/core/values/read';
import { calculateDiscountPrice, rateOfSale } from '@/eventForm/offer/eventPricing';

const LEAST_PRICE = 100;

/** What the advertiser pays for their advertising is no price of theirs. */
export const ABOUT_ADVERTISING = /예산|광고비|선불|후불|프리미엄|베이직|스탠다드/;

/** What stands before or behind an amount says what it is for. */
const IS_CHARGE = /(?:배송|배달|택배|대여|보증|최소)\S*(?:\s*주문\S*)?\s*$/;
const IS_CONDITION =
  /^(?:어치)?\s*(?:이상|이하|넘|초과|미만|까지|사이|상당|적립|쿠폰|상품권|당\s)|^(?:어치)?[을를]?\s*(?:구매|결제|주문|사시|쓰시)/;
const TAKEN_OFF = /^[을를씩]?\s*(?:할인(?!가|된|율|\s*\d|은\s*\d)|깎|빼|세일|싸게|저렴)/;
const REDUCED_BEFORE = /(?:할인|행사|이벤트|세일|특)(?:된\s*)?가(?:격)?(?:은|는|이)?\s*$/;
const REDUCED = /^(?:에|으로|로)\s*(?:드|팔|판매|할인|모시|즐기|만나|내[리려])/;
const RAISED = /^(?:으로|로)\s*(?:올[리려]|인상)/;
const REGULAR_BEFORE = /(?:정가|정상가|원래|기존|(?<!할인\s*)가격)(?:가|격)?(?:은|는|이|가)?\s*$/;
/** Between two prices: "5,000원에서 3,000원", "5,000원짜리 케이크를 3,000원". Other words speak of another thing. */
const LEADS_DOWN =
  /^(?:(?:짜리|인|하던|이던|받던|팔던)(?:\s*[가-힣]+){0,3}[을를]|짜리|인데|이지만|이?던|였는데|이었는데|에서|[→>]|->|지금은?|이제는?|오늘은?|할인(?:해서|된|하면|하여)?|깎아서?|내려서?|특가|단돈|딱|[\s,.])+$/;

const TAKEN_OFF_BEFORE = new RegExp(`(?<!${RATE}\\s*)할인(?:은|액은?|금액은?)?\\s*$`);
const DISCOUNT = `(?:${RATE}\\s*(?:할인|세일)?|반값|절반\\s*가격)`;
const BEHIND_RATE = new RegExp(`${DISCOUNT}[^\\d]*$`);
/** "30% 할인해서", "반값인" */
const BY_RATE = new RegExp(`${DISCOUNT}\\s*(?:해서|하면|하여|된|인|으로|에|깎아서?|깎으면)(?:\\s*가격[은이]?)?\\s*$`);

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
  const text = normalizeText(sentence)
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
    if (TAKEN_OFF.test(after) || TAKEN_OFF_BEFORE.test(before)) found.takenOff ??= won;
    else if (REDUCED.test(after) || REDUCED_BEFORE.test(before) || BY_RATE.test(before)) found.reduced ??= won;
    else if (BEHIND_RATE.test(before) && !REGULAR_BEFORE.test(before)) found.behindRate ??= won;
    else if (found.regular === undefined || RAISED.test(after)) found.regular = won;
    else if (won < found.regular && !/^[\s,.]*$/.test(between) && LEADS_DOWN.test(between)) found.reduced ??= won;
    end = index + amount.length;
  }
  return found;
}

/** The price in a sentence, in won. A number that stands among words may be a floor, a day or "1+1". */
export function priceIn(sentence: string): number | null {
  const { regular, reduced, behindRate } = amountsIn(sentence);
  return regular ?? reduced ?? behindRate ?? null;
}

const RATE_ALONE = new RegExp(`^${RATE}(?:로|요|이요|입니다|이에요|예요)?\\s*(?:해\\s?주세요|할게요|해요)?[.!]*$`);

/** The discount in a sentence, in percent. Coffee that is made of 100% arabica isn't free. */
export function discountIn(sentence: string): number | null {
  const text = normalizeText(sentence);
  const [rate] = new RegExp(RATE).exec(text) ?? [];
  if (!rate) return /반값|절반\s*가격/.test(text) ? 50 : null;
  if (!(RATE_ALONE.test(text) || /할인|세일|깎/.test(text))) return null;
  const percent = percentOf(rate);
  return percent !== null && percent <= 100 ? percent : null;
}

export interface SaidOffer {
  /** In won; null where neither the sentence nor the registration names it. */
  origin: number | null;
  /** In percent; null where the sentence names none. */
  rate: number | null;
}

/** The price before the discount, where it is a round one: "20% 할인해서 8,000원" began at 10,000. */
function priceBefore(paid: number, rate: number): number | null {
  const price = rate < 100 ? Math.round((paid * 100) / (100 - rate)) : 0;
  return price % 10 === 0 && calculateDiscountPrice(price, rate) === paid ? price : null;
}

/**
 * What a sentence says of the price; null where it says nothing of it, or contradicts what is known. Registrations know a
 * discount by its rate. What the kiosk shows is the only regular price that is ever accepted; without it, one that was
 * `named` before counts.
 */
export function offerIn(sentence: string, shown: number | null, named: number | null): SaidOffer | null {
  const { regular, reduced, takenOff, behindRate } = amountsIn(sentence);
  const spoken = discountIn(sentence);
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
  const rate = exact ?? spoken;
  const isSaid = rate !== null || regular !== undefined || sale !== undefined;
  return isSaid ? { origin, rate } : null;
}

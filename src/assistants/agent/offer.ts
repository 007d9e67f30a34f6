import { wonOf } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { parseSpokenDiscountRate } from '@/registration/form/discountRate';
import { rateOfSale } from '@/registration/form/eventPricing';
import { AMOUNT } from './extractAgentFields';

const LEAST_PRICE = 100;

/** What the advertiser pays for their advertising is no price of theirs. */
export const ABOUT_ADVERTISING = /예산|광고비|선불|후불|프리미엄|베이직|스탠다드/;

/** What stands before or behind an amount says what it is for. */
const IS_CHARGE = /(?:배송|배달|택배|대여|보증|최소)\S*(?:\s*주문\S*)?\s*$/;
const IS_CONDITION =
  /^(?:어치)?\s*(?:이상|이하|넘|초과|미만|까지|상당|적립|쿠폰|상품권|당\s)|^(?:어치)?[을를]?\s*(?:구매|결제|주문|사시|쓰시)/;
const TAKEN_OFF_BEFORE = /할인(?:은|액은?|금액은?)?\s*$/;
const TAKEN_OFF = /^[을를씩]?\s*(?:할인(?!가|된|율|\s*\d|은\s*\d)|깎|빼|세일|싸게|저렴)/;
const REDUCED_BEFORE = /(?:할인|행사|이벤트|세일|특)(?:된\s*)?가(?:격)?(?:은|는|이)?\s*$/;
const REDUCED = /^(?:에|으로|로)\s*(?:드|팔|판매|할인|모시|즐기|만나)/;

/** The amounts of one sentence, in won. */
interface Amounts {
  regular?: number;
  /** What is paid after the discount. */
  reduced?: number;
  takenOff?: number;
}

const NUMERALS = '일이삼사오육칠팔구';

/** "만원", "삼만 오천원" */
const inDigits = (amount: string) =>
  amount.replace(
    /([일이삼사오육칠팔구]?)([만천])/g,
    (_, numeral, unit) => `${NUMERALS.indexOf(numeral || '일') + 1}${unit}`,
  );

function amountsIn(sentence: string): Amounts {
  const text = normalizeText(sentence)
    .replace(/(?<![가-힣\d])(?:[일이삼사오육칠팔구]?[만천]\s*)+원/g, inDigits)
    .replace(/^(\d[\d,]*)$/, '$1원')
    .replace(/((?:가격?|정가)(?:은|는)?\s*)(\d[\d,]{2,})(?![\d,]*\s*[원천만%])/g, '$1$2원');
  const found: Amounts = {};
  if (ABOUT_ADVERTISING.test(text)) return found;
  for (const { 0: amount, index } of text.matchAll(new RegExp(AMOUNT, 'g'))) {
    const won = wonOf(amount);
    const before = text.slice(0, index);
    const after = text.slice(index + amount.length);
    if (won === null || won < LEAST_PRICE || IS_CHARGE.test(before) || IS_CONDITION.test(after)) continue;
    if (TAKEN_OFF.test(after) || TAKEN_OFF_BEFORE.test(before)) found.takenOff ??= won;
    else if (REDUCED.test(after) || REDUCED_BEFORE.test(before)) found.reduced ??= won;
    else found.regular ??= won;
  }
  return found;
}

/** The price in a sentence, in won. A number that stands among words may be a floor, a day or "1+1". */
export function priceIn(sentence: string): number | null {
  const { regular, reduced } = amountsIn(sentence);
  return regular ?? reduced ?? null;
}

const RATE = '(?:\\d[\\d.]*\\s*(?:퍼센트?|%|프로(?![그젝모필])) ?|[일이삼사오육칠팔구십백]+\\s*퍼센트?)';
const RATE_ALONE = new RegExp(`^${RATE}(?:로|요|이요|입니다|이에요|예요)?\\s*(?:해\\s?주세요|할게요|해요)?[.!]*$`);

/** The discount in a sentence, in percent. Coffee that is made of 100% arabica isn't free. */
export function discountIn(sentence: string): number | null {
  const text = normalizeText(sentence);
  const [rate] = new RegExp(RATE).exec(text) ?? [];
  if (!rate) return /반값|절반\s*가격/.test(text) ? 50 : null;
  if (!(RATE_ALONE.test(text) || /할인|세일|깎/.test(text))) return null;
  const percent = parseSpokenDiscountRate(rate);
  return percent !== null && percent <= 100 ? percent : null;
}

export interface SaidOffer {
  /** In won; null where neither the sentence nor the registration names it. */
  origin: number | null;
  /** In percent; null where the sentence names none. */
  rate: number | null;
}

/**
 * What a sentence says of the price; null where it says nothing of it. Registrations know a discount by its rate. What
 * the kiosk shows is the only regular price that is ever accepted; without it, one that was `named` before counts.
 */
export function offerIn(sentence: string, shown: number | null, named: number | null): SaidOffer | null {
  const { regular, reduced, takenOff } = amountsIn(sentence);
  const spoken = discountIn(sentence);
  const origin = shown ?? regular ?? named ?? reduced ?? null;
  const paid = takenOff !== undefined && origin !== null ? origin - takenOff : reduced;
  const isLess = origin !== null && paid !== undefined && paid >= 0 && paid < origin;
  const exact = isLess ? rateOfSale(origin, paid) : null;
  // "33% 할인해서 3,000원": who names both has rounded the rate.
  const isRounded = exact !== null && Math.round(exact) === spoken;
  const rate = isRounded ? exact : (spoken ?? exact);
  const isSaid = rate !== null || regular !== undefined || reduced !== undefined;
  return isSaid ? { origin, rate } : null;
}

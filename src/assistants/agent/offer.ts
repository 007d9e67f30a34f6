import { wonOf } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { parseSpokenDiscountRate } from '@/registration/form/discountRate';
import { extractBudget } from './extractAgentFields';

const LEAST_PRICE = 100;

/** What the advertiser pays for their advertising is no price of theirs. */
const ABOUT_ADVERTISING = /예산|광고비|선불|후불|프리미엄|베이직|스탠다드/;

/** The first price in a sentence, in won. A number that stands among words may be a floor, a day or "1+1". */
export function priceIn(sentence: string): number | null {
  const text = normalizeText(sentence);
  if (ABOUT_ADVERTISING.test(text)) return null;
  const price = extractBudget(text) ?? (/^\d[\d,]*$/.test(text) ? wonOf(text) : null);
  return price !== null && price >= LEAST_PRICE ? price : null;
}

const RATE = '(?:\\d[\\d.]*\\s*(?:퍼센트?|%|프로(?![그젝모필])) ?|[일이삼사오육칠팔구십백]+\\s*퍼센트?)';
const RATE_ALONE = new RegExp(`^${RATE}(?:로|요|이요|입니다|이에요|예요)?\\s*(?:해\\s?주세요|할게요|해요)?[.!]*$`);

/** The discount in a sentence, in percent. Coffee that is made of 100% arabica isn't free. */
export function discountIn(sentence: string): number | null {
  const text = normalizeText(sentence);
  const [rate] = new RegExp(RATE).exec(text) ?? [];
  if (!rate || !(RATE_ALONE.test(text) || /할인|세일|깎/.test(text))) return null;
  const percent = parseSpokenDiscountRate(rate);
  return percent !== null && percent <= 100 ? percent : null;
}

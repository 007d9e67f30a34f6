import {
  AMOUNT,
  DEPOSIT,
  FROM,
  HALF_PRICE,
  percentOf,
  priceOf,
  RATE,
  REDUCTION,
  SHORT_AMOUNT,
  TAKES_OFF,
  withCommas,
} from './money';
import { COUNTERS, COUNTS_ALONE } from './numerals';

/**
 * What a figure is by the words that touch it: a rate, won that are taken off, the price before, or what stands beside a
 * price, such as a charge or a condition. "천원 세일" is either taken off or paid, and "천원 올려요" or "천원 내렸어요" starts
 * from a price that only its owner knows. Whether an open one is the regular price or the paid one, only the regular price tells.
 * "4천원부터" and "4천원까지 해드려요" are paid `about` so.
 */
export type AmountRole =
  'rate' | 'takenOff' | 'raisedBy' | 'loweredBy' | 'either' | 'former' | 'beside' | 'about' | 'open';

export interface SaidAmount {
  role: AmountRole;
  /** In percent for a rate, else in won. */
  figure: number;
  index: number;
  length: number;
}

const UNIT = `(?:${COUNTERS}|년|인|호|시|층|점|미리|그램|포인트)`;
/** "라떼 3500": who types a price often leaves out its unit. "3500 개업 기념" counts nothing. */
const BARE = String.raw`(?<![\d.,:/~+a-z-])(?:\d{1,3},\d{3}|\d{2,6}0)(?![\d.,:/~-]*\d|\s?[a-z]|${UNIT}|\s${UNIT}${COUNTS_ALONE})`;
/** "2,5천원" and a last "4.9" are thousands as well as anything else: their owner is asked. */
const ODD = String.raw`(?<![\d.,:/~+a-z-])\d{1,2}(?:,\d{1,2}\s?[천만]\s?원?|\.\d{1,2}(?=[\s!~]*$))`;
const FIGURES = new RegExp(
  `(?<rate>${RATE})|(?<half>${HALF_PRICE})|(?<odd>${ODD})|${AMOUNT}|${SHORT_AMOUNT}|${BARE}`,
  'gi',
);
/** "콜라 1500" may tell how much there is of it, but "5500→4400" is what is paid now. */
const PAID_BEFORE = /(?:[→▶➡⇒>]|에서)\s*$/;

/** What is paid beside a price, and what customers are given in the place of money. */
const BESIDE_BEFORE = new RegExp(
  `(?:(?:배달|배송|택배|참가|회|재료|출장|교통|주차|설치|콜)[비료]|[시일주월]급|급여|연봉|${DEPOSIT}|위약금|예산|쿠폰|상품권|포인트|적립금|지원금|[가-힣]페이|추가|최소|최대)[은는이가]?\\s*$`,
);
const BESIDE_BEHIND =
  /^(?:어치|까지\s*(?:무료|공짜|지원|보장|보상|증정|적립)|\s*(?:이상|(?:이하|미만)(?![로에])|초과|넘|추가|따로|별도|더\s?[받내]|적립|쿠폰|상품권|상당|할인\s?(?:쿠폰|권)))/;
const ABOUT_BEFORE = /최저가?\s*$/;
const ABOUT_BEHIND = new RegExp(`^(?:${FROM}|대(?![가-힣])|까지|\\s*(?:쯤|정도|가량|안팎|내외|이하|미만))`);
/** "천원 세일", "천원 오픈 할인" */
const EITHER_BEHIND = new RegExp(
  `^까지\\s*(?:더\\s*)?${TAKES_OFF}|^\\s*(?:할인\\s?(?:된|판매)|세일|싸[요다]|쌉)|^(?:\\s(?!더\\s|가격|${RATE})[가-힣]+){1,2}\\s${TAKES_OFF}(?!\\s?중)`,
);
/** Behind a rate it is a price. */
const EITHER_BEFORE = new RegExp(`(?<!(?:${RATE}|${HALF_PRICE})\\s*)${REDUCTION}(?:액|금액)?[은이]?\\s*$`);
/** "80%만 받아요", "70% 가격에": the rest is taken off. */
const PAID_BEHIND = /^(?:만\s?받|에(?!\S)|로\s?(?:드|팔|모)|\s*(?:가격|값))/;
/** "100% 우리밀" and "30%까지" take nothing off. */
const NO_DISCOUNT_BEHIND =
  /^(?:까지|부터|\s*(?:올[려리립렸라랐]|인상|이상|이하|추가|적립|쿠폰|국산|국내산|우리밀|생과일|천연|수제|순면|메밀|한우|당첨|충전))/;
const TAKEN_OFF_BEHIND = new RegExp(`^[을를씩만]?\\s*(?:더\\s*)?${TAKES_OFF}`);
const RAISED_BEHIND = /^[을를씩만]?\s*(?:더\s*)?(?:올[려리립렸라랐]|오[르른릅]|인상)/;
const LOWERED_BEHIND = new RegExp(`^[을를씩만]?\\s*(?:더\\s*${TAKES_OFF}|${REDUCTION}?했|깎았|뺐|내렸|낮췄)`);
/** "한 번에 4만원" says what one costs. */
export const FOR_ONE = String.raw`(?:한|1)\s?${COUNTERS}에`;
const FORMER_BEFORE = new RegExp(
  String.raw`(?:정가|정상가|원래|원가|기존)(?:\s*가격)?[은는이가]?\s*(?:${FOR_ONE}\s*)?$`,
);
const FORMER_BEHIND =
  /^(?:짜리|에서|이?었|였|이던|인(?=\s)|\s?말고|\s*(?:에\s*)?(?:[하받팔](?:던|다가)|[하받]는\s*[거걸것]|파는\s*[거걸것])|\s*-?[→▶➡⇒>])/;

/** "반값에 팔던 소금빵" costs something else now. */
const IS_OVER = /^[^\d,.]{0,12}?(?:던|[었였]는데|끝[나났][가-힣]*)(?=\s|$)/;

/** "합격률 95%" and "당도 15%" tell how good something is. */
const NO_DISCOUNT_BEFORE = new RegExp(`(?:최대|(?<!${REDUCTION})[률율]|(?:만족|당|순|정확|농)도|함량)[은는이가]?\\s*$`);

const roleOfRate = (before: string, behind: string): AmountRole =>
  NO_DISCOUNT_BEFORE.test(before) || NO_DISCOUNT_BEHIND.test(behind) || IS_OVER.test(behind) ? 'beside' : 'rate';

function roleOfWon(said: string, before: string, behind: string): AmountRole {
  if (BESIDE_BEHIND.test(behind) || BESIDE_BEFORE.test(before)) return 'beside';
  if (FORMER_BEHIND.test(behind)) return 'former';
  // "칼국수 -2000원"
  const isSigned = /[-−]\s?$/.test(before);
  const isEither = /^\d+$/.test(said) || isSigned || EITHER_BEHIND.test(behind) || EITHER_BEFORE.test(before);
  if (isEither && !PAID_BEFORE.test(before)) return 'either';
  if (ABOUT_BEHIND.test(behind) || ABOUT_BEFORE.test(before)) return 'about';
  if (RAISED_BEHIND.test(behind)) return 'raisedBy';
  if (LOWERED_BEHIND.test(behind)) return 'loweredBy';
  if (TAKEN_OFF_BEHIND.test(behind)) return 'takenOff';
  return FORMER_BEFORE.test(before) ? 'former' : 'open';
}

/** All prices, discounts and charges that a text names, in its order. */
export function amountsIn(written: string): SaidAmount[] {
  const text = withCommas(written);
  return [...text.matchAll(FIGURES)].flatMap(({ 0: said, index, groups }) => {
    const [before, behind] = [text.slice(0, index), text.slice(index + said.length)];
    const place = { index, length: said.length };
    if (groups?.half) return [{ role: roleOfRate(before, behind), figure: 50, ...place }];
    const figure = groups?.rate ? percentOf(said) : priceOf(groups?.odd ? said.replace(',', '.') : said);
    if (figure === null) return [];
    if (groups?.odd) return [{ role: 'either', figure, ...place }];
    if (!groups?.rate) return [{ role: roleOfWon(said, before, behind), figure, ...place }];
    return [{ role: PAID_BEHIND.test(behind) ? 'beside' : roleOfRate(before, behind), figure, ...place }];
  });
}

/** The text with a sign in each of these places, so that all else keeps its own. */
export const without = (text: string, places: readonly { index: number; length: number }[], sign = ' '): string =>
  places.reduce(
    (left, { index, length }) => left.slice(0, index) + sign.repeat(length) + left.slice(index + length),
    text,
  );

/** The one figure of a text that says nothing besides, but that it is a discount: "20%", "5천원 할인". */
export function amountAlone(text: string): SaidAmount | null {
  const [said, ...others] = amountsIn(text);
  if (!said || others.length > 0) return null;
  return new RegExp(`^${REDUCTION}?$`).test(without(text, [said]).trim()) ? said : null;
}

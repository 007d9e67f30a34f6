import { priceOf, SHORT_AMOUNT, wonText } from '@/core/values/money';
import { BEGINS, NUMERAL } from '@/core/values/numerals';
import { firstPresent, type Row, textOf } from '@/core/values/read';

/** The forms of a price on a menu. "2인분", "500ml" and the "2" of a second set are none. */
const FORMS = [
  // 천원, 만이천원; "이천원조국밥" is none.
  String.raw`${BEGINS}(?!\d)${NUMERAL}\s*원(?![가-힣])`,
  // Before the figures of "1,250만원".
  SHORT_AMOUNT,
  String.raw`\d{1,3}(?:[,.]\d{3})+`,
  String.raw`\d{1,3}[kK]`,
  // Thousands, as cafés write them: 4.5.
  String.raw`\d{1,2}\.\d{1,2}`,
  // What is sold may bear a number of its own: "온도센서 CT-900", "타이어 205/55R16".
  String.raw`(?<!(?<![a-z])[a-z]{1,4}-)\d{3,7}(?!\/\d+[a-z])`,
  String.raw`\d+(?=\s*(?:원|KRW))`,
];
/** "9,000 병", "4,000 L" and "20,000 개인" are prices before another size. */
const UNIT = `(?:\\s*(?:ml|cc|kg|g|cm|(?<!,\\d{3}\\s*)(?:인|명|개|회|분|시간|도))(?![a-z])|l(?![a-z])|[잔병])`;
export const MENU_PRICE = String.raw`(?:[₩￦]\s*)?(?<![\d.,])(?:${FORMS.join('|')})(?![\d.,]*\d|${UNIT})\s*(?:원|KRW|won)?(?!\s*(?:이상|이하|미만|이내))`;
const FIRST_PRICE = new RegExp(MENU_PRICE, 'i');
export const holdsPrice = (text: string): boolean => FIRST_PRICE.test(text);
/** A line that holds a price and nothing else. */
export const PRICE_ALONE = new RegExp(`^${MENU_PRICE}$`, 'i');

const SHARED_UNIT = /(?<![\d.,~-])(\d+(?:\.\d+)?)\s*[~∼〜-]\s*(\d+(?:\.\d+)?\s*([만천]))/g;

/** "8~15만원" begins at 8만원: the first price of a range often leaves its unit to the second. */
export const withOwnUnits = (text: string): string => text.replace(SHARED_UNIT, '$1$3~$2');

/**
 * Whole won of a price, however a menu writes it; null where there is none ("시가"). Of a range ("9,000~10,000") the
 * lower price counts.
 */
export function readMenuPrice(value: unknown): number | null {
  const text = withOwnUnits(textOf(value).normalize('NFKC'));
  return text.startsWith('-') ? null : priceOf(FIRST_PRICE.exec(text)?.[0] ?? text);
}

/** Marks a price that its owner has given themselves. */
export const OWNERS_PRICE = 'advertiser_confirmed';

/** The kiosk marks the prices that its owner has approved in a way of its own. */
const isOwners = (row: Row): boolean => row.priceSource === OWNERS_PRICE || row.advertiserPriceConfirmed === true;

/**
 * The price of a menu's row. 0 stands for one that isn't known, unless the owner has said that they give it away;
 * `isConfirmed` where they have seen the whole menu.
 */
export function readItemPrice(row: Row, isConfirmed = false): number | null {
  const price = readMenuPrice(firstPresent(row, 'unitPrice', 'price', 'amount', 'cost'));
  return price === 0 && !isConfirmed && !isOwners(row) ? null : price;
}

/** The same where 0 stands for a price that isn't known. */
export const normalizeOcrMenuPrice = (value: unknown): number => readMenuPrice(value) ?? 0;

/** A price as members read it, null while it isn't known. */
export const priceText = (price: number | null): string => (price === null ? '가격 확인' : wonText(price));

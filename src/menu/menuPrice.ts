import { wonOf, wonText } from '@/core/values/money';
import { firstPresent, isRow, type Row, textOf } from '@/core/values/read';

/** Thousands of won as cafés write them: 4.5. */
const CAFE_THOUSAND_WON_DECIMAL = String.raw`\d{1,2}\.\d{1,2}`;

const NUMERALS = '일이삼사오육칠팔구';
const NUMERAL = String.raw`[\d${NUMERALS}]`;

/** The forms of a price on a menu. "2인분", "500ml" and the "2" of a second set are none. */
const FORMS = [
  // 천원, 4천5백원, 만이천원; "인천원조국밥" is none.
  String.raw`(?<![가-힣])(?=${NUMERAL}*[만천])(?:${NUMERAL}*만\s*)?(?:${NUMERAL}?천\s*)?(?:${NUMERAL}?백\s*)?(?=원(?![가-힣]))`,
  String.raw`\d{1,3}(?:[,.]\d{3})+`,
  String.raw`\d+(?:\.\d)?\s*만(?:\s*\d+\s*천)?(?:\s*\d{3,4})?`,
  String.raw`\d+(?:\.\d)?\s*천(?:\s*\d{3})?`,
  String.raw`\d{1,3}[kK]`,
  CAFE_THOUSAND_WON_DECIMAL,
  String.raw`\d{3,7}`,
  String.raw`\d+(?=\s*(?:원|KRW))`,
];
const UNIT = `(?:ml|cc|kg|g|l|cm|인|명|개|회|잔|병|분|시간|도)(?![a-z])`;
export const AMOUNT = String.raw`(?:[₩￦]\s*)?(?<![\d.,])(?:${FORMS.join('|')})(?![\d.,]*\d|\s*${UNIT})\s*(?:원|KRW|won)?(?!\s*(?:이상|이하|미만|이내))`;
const FIRST_AMOUNT = new RegExp(AMOUNT, 'i');
export const holdsPrice = (text: string): boolean => FIRST_AMOUNT.test(text);
/** A line that holds a price and nothing else. */
export const PRICE_ALONE = new RegExp(`^${AMOUNT}$`, 'i');

/** A price in the digits and words that any amount has. */
const plain = (written: string) =>
  written
    .replace(/[.,](?=\d{3}(?!\d))/g, '')
    .replace(/k(?!rw)/i, '천')
    .replace(/KRW|won/i, '원')
    .replace(/[일이삼사오육칠팔구](?=[만천백])/g, (numeral) => String(NUMERALS.indexOf(numeral) + 1))
    .replace(/(?<=^|[만천]\s*)(?=[만천백])/g, '1')
    .replace(/(\d)백/, (_, hundreds) => `${hundreds}00`);

/**
 * Whole won of a price, however a menu writes it; null where there is none ("시가"). Of a range ("9,000~10,000") the
 * lower price counts.
 */
export function readMenuPrice(value: unknown): number | null {
  const text = textOf(value).normalize('NFKC');
  if (text.startsWith('-')) return null;
  const written = plain(FIRST_AMOUNT.exec(text)?.[0] ?? text);
  const won = wonOf(written);
  if (won !== null) return won;
  const [digits] = /\d+(?:\.\d+)?/.exec(written) ?? [];
  return digits === undefined ? null : Math.round(Number(digits) * (digits.includes('.') ? 1000 : 1));
}

/** The same where 0 stands for a price that isn't known. */
export const normalizeOcrMenuPrice = (value: unknown): number => readMenuPrice(value) ?? 0;

export function formatOcrMenuPriceDisplay(value: unknown): string {
  const won = normalizeOcrMenuPrice(value);
  return won > 0 ? wonText(won) : '';
}

/** Rows with their price as a number and as a text; one that can't be read stays as it was written. */
export const normalizeMenuItemsPrices = (rows: unknown): unknown[] =>
  Array.isArray(rows) ? rows.map((row) => (isRow(row) ? withPrice(row) : row)) : [];

function withPrice(row: Row): Row {
  const written = firstPresent(row, 'unitPrice', 'price', 'amount', 'cost');
  const unitPrice = normalizeOcrMenuPrice(written);
  return { ...row, unitPrice, price: textOf(unitPrice || (row.price ?? written)) };
}

/** A price as members read it, null while nobody knows it. */
export const priceText = (price: number | null): string => (price === null ? '가격 확인' : wonText(price));

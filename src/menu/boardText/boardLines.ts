import { PRICE_ALONE, readMenuPrice } from '../menuPrice';

/** Bars of a table become blanks, and a price in short ("9천원", "4.5") becomes its won. */
export function sanitizeRawLine(line: string): string {
  const cleaned = line.replace(/\|+/g, ' ').replace(/\s+/g, ' ').trim();
  return PRICE_ALONE.test(cleaned) && /^\d{0,2}\D/.test(cleaned) ? String(readMenuPrice(cleaned)) : cleaned;
}

/** A line with plain numbers for prices. */
export const prepareLine = (line: string): string => sanitizeRawLine(line.replace(/(\d)[,.](?=\d{3}(?!\d))/g, '$1'));

export const prepareLines = (rawText: string): string[] =>
  rawText
    .split(/[\r\n]+/)
    .map(prepareLine)
    .filter(Boolean);

export const PRICE_ONLY_LINE_RE = /^(\d{3,6})\s*(?:원|won)?\s*$/i;
export const TRAILING_PRICE_RE = /(?:^|\s)(\d{3,6})\s*(?:원|won)?\s*$/i;
export const SECTION_LABEL_RE =
  /^(?:best|main|side|menu|drink|coffee|latte|tea|dessert|ade|hot\/ice|only ice|메뉴|메뉴판|차림표|메인|사이드|추천|음료|주류)(?:\s*(?:menu|메뉴))?$/i;
export const CATEGORY_HEADING_RE =
  /^(?:(?:고기류|구이류|찜\s*\/\s*찌개|찌개류|탕류|면류|밥류|덮밥류|세트류|사이드|음료류|주류)(?:\s*[&/＆]?\s*(?:음료|메뉴))?|메뉴|에뉴|밥상|(?:밥상|저녁|곁들임)\s*메뉴|길들임\s*에뉴|주류\s*[&＆]\s*음료)$/;
export const INFO_LABEL_RE = /^(?:주소|전화|연락처|대표|대표자|매장|영업시간|원산지|포장|배달|예약|가격|사진)$/;
/** What bears numbers and is no price: telephones, addresses, years, and what a delivery costs. */
export const OF_THE_SHOP =
  /\d{2,6}-\d{2,6}-\d{4,}|\b1\d{3}-\d{4}|계좌|[시군구]\s.*[로길]\s*\d|\b(?:since|est)\b|배달\s*(?:비|료|팁)|최소\s*주문|\d원?\s*할인/i;

/** What stands over a group of dishes. */
export const isHeading = (line: string): boolean =>
  CATEGORY_HEADING_RE.test(line) || /[메에]뉴$|^(?:밥상|저녁|길들임|주류)/.test(line);

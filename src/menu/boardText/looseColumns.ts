import { CATEGORY_HEADING_RE, SECTION_LABEL_RE, sanitizeRawLine } from './boardLines';
import { normalizeName } from './boardNames';
import { normalizePriceToken } from './groupedPrices';
import type { LocalMenuTextItem } from './localMenuTextItem';

const LOOSE_PRICE_TOKEN_RE = /(?<!\d)(\d{1,2}[,.]\d{3}|\d{3,6})(?!\d)(?:\s*(?:원|won))?/gi;
const NO_NAME = /원산지|포장|배달|예약|영업시간|제공합니다|메뉴판/;
/** Names a shop or a group of dishes, where one name too many stands over the prices. */
const TITLE = /(?:국수|고기|국밥|메뉴|식당|커피|돈까스)$/;

interface PriceToken {
  start: number;
  /** Behind its last character. */
  end: number;
  price: number;
}

export const extractLoosePriceTokens = (line: string): PriceToken[] =>
  [...line.matchAll(LOOSE_PRICE_TOKEN_RE)]
    .map(({ index, 0: written, 1: amount }) => ({
      start: index,
      end: index + written.length,
      price: normalizePriceToken(amount),
    }))
    .filter(({ price }) => price > 0);

export function isLooseMenuNameLine(given: string): boolean {
  const line = sanitizeRawLine(given);
  const isOther = SECTION_LABEL_RE.test(line) || CATEGORY_HEADING_RE.test(line) || NO_NAME.test(line);
  return !isOther && extractLoosePriceTokens(line).length === 0 && (line.match(/[A-Za-z가-힣]/g)?.length ?? 0) >= 2;
}

const holdsOnlyPrices = (line = '') => extractLoosePriceTokens(line).length > 0 && !/[^\s,.\dnow원]/i.test(line);

function namesAbove(lines: string[], end: number, limit: number): string[] {
  const names: string[] = [];
  for (let index = end - 1; index >= 0 && names.length < limit; index -= 1) {
    const line = lines[index] ?? '';
    if (isLooseMenuNameLine(line)) names.unshift(normalizeName(line));
    else if (!/[가-힣]/.test(line)) break;
  }
  return names;
}

/** Columns that other lines interrupt: as many names as prices, in the same order. */
export function parseLooseColumnPairs(lines: string[], limit: number): LocalMenuTextItem[] {
  const found = new Map<string, LocalMenuTextItem>();
  for (const [start, line] of lines.entries()) {
    const tokens = extractLoosePriceTokens(line);
    if (tokens.length === 0) continue;
    for (let next = start + 1; holdsOnlyPrices(lines[next]); next += 1) {
      tokens.push(...extractLoosePriceTokens(lines[next] ?? ''));
    }
    const names = namesAbove(lines, start, limit);
    if (names.length > tokens.length && TITLE.test(names[0] ?? '')) names.shift();
    if (names.length !== tokens.length || names.length < 2) continue;
    for (const [rank, { price }] of tokens.entries()) {
      const name = names[rank] ?? '';
      const key = `${name}:${price}`;
      if (name.length < 2 || found.has(key)) continue;
      const item = { name, price, unitPrice: price, unit: 'item', confidence: 0.68 } as const;
      found.set(key, { ...item, source: 'loose_column_pair', requiresReview: true });
    }
  }
  return [...found.values()].slice(0, limit);
}

import { normalizeOcrMenuPrice } from '../menuPrice';
import {
  INFO_LABEL_RE,
  isHeading,
  PRICE_ONLY_LINE_RE,
  SECTION_LABEL_RE,
  sanitizeRawLine,
  TRAILING_PRICE_RE,
} from './boardLines';
import { isCompositeOcrName, isLikelyMenuName, normalizeLookupToken, normalizeName } from './boardNames';
import { mayBeHeading } from './headings';

/** A column of prices with the column of names that was read before it. */
export interface GroupedMenuBlock {
  /** Each name has its price. */
  valid: boolean;
  reason: 'exact_name_price_count' | 'name_price_count_mismatch';
  nameCount: number;
  priceCount: number;
  /** Where its prices begin among the lines. */
  firstPriceIndex: number;
  /** Their places among the lines; none unless valid. */
  pairs: { nameIndex: number; priceIndex: number; name: string; price: number }[];
}

export interface GroupedMenuAnalysis {
  blocks: GroupedMenuBlock[];
  /** The lines that the blocks take; names only where they are paired. */
  consumedLineIndexes: Set<number>;
  hasGroupedLayout: boolean;
  requiresReview: boolean;
  recoveredCount: number;
  unmatchedNameCount: number;
  unmatchedNames: string[];
}

/** Won from 500 to 500,000; 0 for what no dish costs. */
export function normalizePriceToken(token: unknown): number {
  const price = normalizeOcrMenuPrice(token);
  return price >= 500 && price <= 500_000 ? price : 0;
}

const NO_NAME = /[•◆◇●★☆]|국내산|원산지|입니다|제공/;

export function isGroupedMenuNameLine(given: string): boolean {
  const line = sanitizeRawLine(given);
  const isOther = [TRAILING_PRICE_RE, SECTION_LABEL_RE, INFO_LABEL_RE, NO_NAME].some((rule) => rule.test(line));
  if (isOther || isHeading(line)) return false;
  const name = normalizeName(line);
  return name.length >= 2 && !isCompositeOcrName(name) && isLikelyMenuName(name);
}

const priceAt = (line = '') => normalizePriceToken(PRICE_ONLY_LINE_RE.exec(line)?.[1]);

/** The names over a column of prices, which may stand under several headings. */
function namesAbove(
  lines: string[],
  end: number,
  wanted: number,
  isName: (line: string) => boolean,
  isOver = isHeading,
) {
  const names: { nameIndex: number; name: string }[] = [];
  for (let index = end - 1; index >= 0 && names.length <= wanted; index -= 1) {
    const line = lines[index] ?? '';
    if (isOver(line)) {
      if (names.length >= wanted) break;
    } else if (isName(line)) names.unshift({ nameIndex: index, name: normalizeName(line) });
    else break;
  }
  return names;
}

/** Finds the dishes of a board whose columns were read one after the other: all names, then all prices. */
export function analyzeGroupedMenuPriceLines(lines: string[], isName = isGroupedMenuNameLine): GroupedMenuAnalysis {
  const blocks: GroupedMenuBlock[] = [];
  const consumedLineIndexes = new Set<number>();
  for (let start = 0; start < lines.length; start += 1) {
    let end = start;
    while (priceAt(lines[end]) > 0) end += 1;
    const priceCount = end - start;
    if (priceCount >= 2) {
      const all = namesAbove(lines, start, priceCount, isName);
      const dishes = namesAbove(lines, start, priceCount, isName, mayBeHeading);
      const names = all.length !== priceCount && dishes.length === priceCount ? dishes : all;
      const isDistinct = new Set(names.map(({ name }) => normalizeLookupToken(name))).size === names.length;
      const valid = names.length === priceCount && isDistinct;
      const pairs = names.map((name, rank) => ({
        ...name,
        priceIndex: start + rank,
        price: priceAt(lines[start + rank]),
      }));
      for (let index = start; index < end; index += 1) consumedLineIndexes.add(index);
      if (valid) for (const { nameIndex } of names) consumedLineIndexes.add(nameIndex);
      const reason = valid ? 'exact_name_price_count' : 'name_price_count_mismatch';
      blocks.push({
        ...{ valid, reason, nameCount: names.length, priceCount },
        ...{ firstPriceIndex: start, pairs: valid ? pairs : [] },
      });
    }
    if (priceCount > 0) start = end - 1;
  }
  const unmatchedNames = lines
    .filter((line, index) => !consumedLineIndexes.has(index) && isName(line))
    .map(normalizeName);
  return {
    blocks,
    consumedLineIndexes,
    hasGroupedLayout: blocks.length > 0,
    requiresReview: blocks.length > 0 && (blocks.some(({ valid }) => !valid) || unmatchedNames.length > 0),
    recoveredCount: blocks.reduce((count, { pairs }) => count + pairs.length, 0),
    unmatchedNameCount: unmatchedNames.length,
    unmatchedNames,
  };
}

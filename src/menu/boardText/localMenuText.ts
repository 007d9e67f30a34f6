import { numberOf } from '@/core/values/read';
import { PRICE_ONLY_LINE_RE, prepareLines, SECTION_LABEL_RE, TRAILING_PRICE_RE } from './boardLines';
import { isCompositeOcrName, isLikelyMenuName, normalizeLookupToken, normalizeName } from './boardNames';
import { analyzeGroupedMenuPriceLines, normalizePriceToken } from './groupedPrices';
import { mayBeHeading } from './headings';
import type { LocalMenuTextItem } from './localMenuTextItem';
import { parseLooseColumnPairs } from './looseColumns';

const INLINE_NAME_PRICE_RE = /([가-힣A-Za-z0-9()&/+\-., ]{2,44}?)\s+(\d{3,6})(?!\d)\s*(?:원|won)?/gi;
const LINE_PAIR_PRICE_RE = /^\s*(\d{1,3}(?:[\s,.]?\d{3})+|\d{3,6})\s*(?:원|won)?\s*$/i;

/** No board has more; each of them is compared with those above it. */
const MOST_LINES = 300;

/** Too short and too garbled to hold a menu. */
function isNoise(text: string, lines: string[]): boolean {
  const foreign = text.match(/[^\p{ASCII}\s가-힣]/gu)?.length ?? 0;
  const letters = (line: string) => line.match(/[A-Za-z가-힣]/g)?.length ?? 0;
  return (
    (text.length < 50 && foreign >= 2) ||
    letters(lines.join(' ')) < 4 ||
    lines.filter((line) => letters(line) >= 2).length < 2
  );
}

const isDish = (name: string) =>
  name.length >= 2 && !SECTION_LABEL_RE.test(name) && !isCompositeOcrName(name) && isLikelyMenuName(name);

/** The dishes in the text of one photo, by the layouts that boards have; all of them are the owner's to check. */
export function parseLocalMenuTextItems(rawText: unknown, options: { maxItems?: unknown } = {}): LocalMenuTextItem[] {
  const wanted = numberOf(options.maxItems) ?? 0;
  const limit = wanted > 0 ? wanted : 30;
  const text = String(rawText ?? '').normalize('NFC');
  const lines = prepareLines(text).slice(0, MOST_LINES);
  if (isNoise(text, lines)) return [];

  const items: LocalMenuTextItem[] = [];
  const add = (rawName: string, rawPrice: unknown, more: Partial<LocalMenuTextItem> = {}) => {
    const name = normalizeName(rawName);
    const price = normalizePriceToken(rawPrice);
    const isKnown = items.some((item) => item.name === name && item.price === price);
    if (price === 0 || isKnown || !isDish(name) || /(?:메뉴판|차림표)$/.test(name)) return;
    items.push({ name, price, unitPrice: price, unit: 'item', confidence: 0.9, ...more });
  };

  const { blocks, consumedLineIndexes, unmatchedNames, recoveredCount } = analyzeGroupedMenuPriceLines(lines);
  for (const { name, price } of blocks.flatMap(({ pairs }) => pairs)) {
    add(name, price, { confidence: 0.94, source: 'grouped_name_price_block' });
  }
  const free = (index: number) => index >= 0 && !consumedLineIndexes.has(index);
  for (const [index, line] of lines.entries()) {
    const above = lines[index - 1] ?? '';
    const price = LINE_PAIR_PRICE_RE.exec(line)?.[1];
    if (items.length >= limit) break;
    if (price && free(index) && free(index - 1) && !TRAILING_PRICE_RE.test(above)) add(above, price);
  }
  for (const [index, line] of lines.entries()) {
    if (!free(index) || PRICE_ONLY_LINE_RE.test(line)) continue;
    const inline = [...line.matchAll(INLINE_NAME_PRICE_RE)].map(([, name = '', price]) => ({ name, price }));
    const trailing = TRAILING_PRICE_RE.exec(line);
    // A name with unusual signs may still have its price at the end.
    if (inline.length === 0 && trailing) inline.push({ name: line.slice(0, trailing.index), price: trailing[1] });
    for (const { name, price } of inline) if (items.length < limit) add(name, price);
  }
  // Only now is it certain that no other layout has a price for them.
  for (const name of recoveredCount > 0 ? unmatchedNames : []) {
    const token = normalizeLookupToken(name);
    if (!isDish(name) || mayBeHeading(name) || items.some((item) => normalizeLookupToken(item.name) === token))
      continue;
    const unpriced = { price: '', unitPrice: 0, unit: 'item', confidence: 0.45 } as const;
    items.push({ name, ...unpriced, source: 'grouped_name_without_price', requiresReview: true });
  }
  const inColumns = items.length < 2 ? parseLooseColumnPairs(lines, limit) : [];
  return (inColumns.length > items.length ? inColumns : items).slice(0, limit);
}

import { numberOf, type Row, readText } from '@/core/values/read';
import { normalizeOcrMenuPrice } from './menuPrice';
import { MAX_MENU_ITEMS } from './miniHome';

interface RankedMenu<Item> {
  /** The best first. */
  items: Item[];
  /** How many were given, the same ones counted twice. */
  totalRecognized: number;
  truncated: boolean;
}

const priceOf = (item: Row) => normalizeOcrMenuPrice(item.unitPrice ?? item.price);

function plausibilityOfName({ length }: string): number {
  if (length < 2) return 0;
  if (length <= 24) return 40;
  return length <= 40 ? 15 : -30;
}

function scoreOf(item: Row): number {
  const confidence = numberOf(item.ocrConfidence ?? item.confidence) ?? 0;
  const ofPrice = priceOf(item) > 0 ? 100 : 0;
  return ofPrice + plausibilityOfName(readText(item, 'name')) + (confidence <= 1 ? confidence * 100 : confidence);
}

/** Each row once, and of more than a menu holds those that look most like dishes. */
export function rankAndLimitMenuItems<Item extends Row>(
  rows: readonly Item[],
  limit = MAX_MENU_ITEMS,
): RankedMenu<Item> {
  const distinct = new Map<string, Item>();
  for (const row of rows) {
    const key = `${readText(row, 'name').toLowerCase()}|${priceOf(row)}`;
    if (!distinct.has(key)) distinct.set(key, row);
  }
  const ranked = [...distinct.values()].sort((one, other) => scoreOf(other) - scoreOf(one));
  return { items: ranked.slice(0, limit), totalRecognized: rows.length, truncated: ranked.length > limit };
}

/** How long a kiosk of so many items takes to build. */
export function estimatePipelineSeconds(menuCount: unknown): 15 | 25 | 40 {
  const count = Math.min(numberOf(menuCount) || 1, MAX_MENU_ITEMS);
  if (count <= 10) return 15;
  return count <= 20 ? 25 : 40;
}

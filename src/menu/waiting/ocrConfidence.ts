import { isMissing, numberOf } from '@/core/values/read';
import { normalizeOcrMenuPrice } from '../menuPrice';

/** An item as it was read from a board. */
interface ReadItem {
  id?: string | number | null;
  name?: string | null;
  unitPrice?: unknown;
  price?: unknown;
  ocrConfidence?: unknown;
  confidence?: unknown;
}

/** Engines tell it as a fraction or in percent. */
function toldConfidence(value: unknown): number | null {
  const told = isMissing(value) ? null : numberOf(value);
  if (told === null) return null;
  return Math.min(99, Math.max(0, Math.round(told <= 1 ? told * 100 : told)));
}

/** How sure the reading is, in percent: what the engine said, else what the name and the price look like. */
export function estimateOcrMenuItemConfidence(item: ReadItem | null | undefined): number {
  const told = toldConfidence(item?.ocrConfidence) ?? toldConfidence(item?.confidence);
  if (told !== null) return told;
  const name = item?.name?.trim() ?? '';
  const price = normalizeOcrMenuPrice(item?.unitPrice ?? item?.price);
  const signs = [
    name.length >= 2 ? 64 : 52,
    name.length >= 4 ? 8 : 0,
    /[가-힣A-Za-z]/.test(name) ? 5 : 0,
    price > 0 ? 18 : 0,
    price >= 1000 && price <= 200_000 ? 8 : 0,
  ];
  return Math.min(
    98,
    signs.reduce((sum, points) => sum + points),
  );
}

/** By the items' ids or, without one, their places. */
export const buildOcrConfidenceMap = (items: readonly ReadItem[]): Record<string, number> =>
  Object.fromEntries(items.map((item, place) => [String(item.id ?? place), estimateOcrMenuItemConfidence(item)]));

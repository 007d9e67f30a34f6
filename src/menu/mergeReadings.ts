import { firstPresent, numberOf, type Row, readNumber, readRecord, readRows, readText } from '@/core/values/read';
import { normalizeOcrMenuPrice } from './menuPrice';

/** What one engine read on a photo. */
interface OcrEngineResult {
  engine: string;
  rawText: string;
  /** How many rows it saw on the board, whether it could read them or not; null when it doesn't say. */
  visibleCount: number | null;
  items: EngineRow[];
}

type EngineRow = Row & {
  name: string;
  price: unknown;
  confidence: number;
  /** Where it stands on the photo. */
  region: Row | null;
  sourceEngine: string;
  sourceIndex: number;
};

export type MergedRow = EngineRow & {
  sourceEngines: string[];
  status: 'pending';
  requiresReview: true;
  /** The engines, or two places on the board, name different prices. */
  reviewReason?: 'PRICE_CONFLICT';
};

export interface MergedMenuOcrResult {
  /** From the top of the board to its bottom. */
  items: MergedRow[];
  rawCount: number;
  duplicateCount: number;
  engines: string[];
  rawText: string;
  visibleCount: number | null;
}

const clean = (text: string) => text.replace(/\s+/g, ' ').trim();

export function normalizeOcrEngineResult(result: unknown, engine = 'unknown'): OcrEngineResult {
  const lists = [readRows(result, 'menuItems'), readRows(result, 'items')];
  const rows = lists.find(({ length }) => length > 0) ?? readRows(readRecord(result, 'homepageData'), 'menuItems');
  const items = rows.map((row, sourceIndex) => ({
    ...row,
    name: clean(readText(row, 'name', 'title', 'menuName')),
    price: firstPresent(row, 'price', 'amount') ?? null,
    confidence: readNumber(row, 'confidence') ?? readNumber(result, 'confidence') ?? 0.5,
    region: readRecord(row, 'region', 'bbox', 'boundingBox'),
    sourceEngine: engine,
    sourceIndex,
  }));
  const visible = readNumber(readRecord(result, 'extractionMetadata'), 'visibleMenuItemCount');
  return {
    engine,
    rawText: clean(readText(result, 'rawText', 'text')),
    visibleCount: visible || readNumber(result, 'visibleCount') || null,
    items: items.filter(({ name }) => name),
  };
}

const nameKey = ({ name }: EngineRow) => name.toLowerCase().replace(/[^0-9a-z가-힣]/g, '');
const top = ({ region }: EngineRow) => numberOf(region?.y ?? region?.top) ?? 0;

/** The same dish at the same price. An engine that saw no price doesn't contradict one that did. */
function isSame(one: EngineRow, other: EngineRow): boolean {
  const [price, otherPrice] = [one, other].map((row) => normalizeOcrMenuPrice(row.price));
  return nameKey(one) === nameKey(other) && (price === otherPrice || !price || !otherPrice);
}

/** One menu out of what several engines read on the same photo. */
export function mergeMultiEngineMenuResults(results: readonly Row[] = []): MergedMenuOcrResult {
  const read = results.map((result) => normalizeOcrEngineResult(result, readText(result, 'engine') || undefined));
  const rows = read.flatMap(({ items }) => items);
  const merged: MergedRow[] = [];
  for (const row of rows) {
    const known = merged.find((other) => isSame(row, other));
    if (!known) {
      merged.push({ ...row, sourceEngines: [row.sourceEngine], status: 'pending', requiresReview: true });
      continue;
    }
    known.confidence = Math.max(known.confidence, row.confidence);
    known.region ??= row.region;
    if (!known.sourceEngines.includes(row.sourceEngine)) known.sourceEngines.push(row.sourceEngine);
    if (!normalizeOcrMenuPrice(known.price)) Object.assign(known, { price: row.price, unitPrice: row.unitPrice });
  }
  const names = merged.map(nameKey);
  for (const [place, row] of merged.entries()) {
    const isAlone = names.indexOf(nameKey(row)) === place && names.lastIndexOf(nameKey(row)) === place;
    if (!isAlone) row.reviewReason = 'PRICE_CONFLICT';
  }
  return {
    // Rows without a region keep the order in which they were read.
    items: [...merged].sort((one, other) => top(one) - top(other)),
    rawCount: rows.length,
    duplicateCount: rows.length - merged.length,
    engines: [...new Set(read.map(({ engine }) => engine))],
    rawText: read.flatMap(({ rawText }) => rawText || []).join('\n'),
    visibleCount: Math.max(0, ...read.map(({ visibleCount }) => visibleCount ?? 0)) || null,
  };
}

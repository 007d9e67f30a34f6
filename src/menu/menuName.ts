import { firstPresent, isRow, type Row, readText, textOf } from '@/core/values/read';
import { withoutMarks } from './boardText/marks';
import { isOnlyPart, withPlainSizes } from './boardText/sizes';

/** Stands in for a name that couldn't be read, until the owner writes it. */
export const MENU_REVIEW_LABEL = '메뉴명 확인 필요';

/** What photo reading leaves behind in place of Korean: control characters, ideographs, scripts run together. */
const NOISE = [
  /\uFFFD/,
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
  /[\u0000-\u0008\u000B\u000C\u000E-\u001F\u007F]/,
  /[\u3400-\u9FFF]/,
  /,[a-z]/,
  /[가-힣][a-z]|[a-z][가-힣]/,
  /[^\sA-Za-z0-9가-힣]{2}/u,
];

const clean = (value: string) => value.normalize('NFC').replace(/\s+/g, ' ').trim();

/** Sizes in brackets and amounts with their unit stand on every board: "김치찌개(대)", "생맥주 500ml잔". */
const withoutSizes = (name: string) =>
  name.replace(/\(([^()]*)\)|\[([^[\]]*)\]/g, ' $1$2 ').replace(/(\d)(?:ml|cc|kg|g|l|cm|\+{1,2})(?![a-z])/gi, '$1');

/** Whether a name that was read from a photo is noise. What somebody wrote is never put to this test. */
export function isInvalidOcrMenuName(value: unknown): boolean {
  if (typeof value !== 'string') return true;
  const name = clean(withoutSizes(clean(value)));
  const readable = name.match(/[\sA-Za-z0-9가-힣]/g)?.length ?? 0;
  return !/[A-Za-z가-힣]/.test(name) || readable < name.length * 0.8 || NOISE.some((noise) => noise.test(name));
}

export const sanitizeOcrText = (value: unknown, fallback = ''): string =>
  isInvalidOcrMenuName(textOf(value)) ? fallback : clean(textOf(value));

/** Whether the owner still has to write the name. */
export const isUnnamed = (name: string): boolean => !name.trim() || name === MENU_REVIEW_LABEL;

/** The id by which the server knows a menu item; a list that it stands in may have given it another one. */
export const getCanonicalMenuId = (item: unknown): string | null => readText(item, 'menuId', 'menu_id', 'id') || null;

const idOf = (row: Row, place: number) => getCanonicalMenuId(row) ?? `menu-${place + 1}`;

/** A row of any menu. Whoever wrote it is taken at their word; a name that couldn't be read stays asked for. */
export function readMenuRow(item: unknown, place = 0): Row {
  const row = isRow(item) ? item : {};
  const names = ['name', 'displayName', 'menuName', 'title'].map((field) => clean(readText(row, field)));
  return {
    ...row,
    id: idOf(row, place),
    // A name with a broken character was damaged on its way: the next one that was sent is taken.
    name: names.find((written) => !isUnnamed(written) && !written.includes('\uFFFD')) ?? MENU_REVIEW_LABEL,
    description: readText(row, 'description', 'menuDescription'),
  };
}

/**
 * A row that was just read from a photo: a name that is noise asks for the owner's, and its picture may show anything.
 * Only for where photos are read: what its owner has seen is read by `readMenuRow`.
 */
export function normalizeMenuForDisplay(item: unknown, place = 0): Row {
  const row = isRow(item) ? item : {};
  const names = [readText(row, 'name'), readText(row, 'displayName')].map(withPlainSizes).map(withoutMarks);
  const usable = names.find((name) => name !== MENU_REVIEW_LABEL && !isInvalidOcrMenuName(name));
  const rawName = withoutMarks(usable ?? readText(row, 'rawOcrName', 'menuName', 'title', 'name'));
  // "중" and "주말" belong to a dish that wasn't found: sold like that, nobody would know what it is.
  const isVague = readText(row, 'written') !== '' && row.price !== null;
  const unreadable = isVague || isInvalidOcrMenuName(rawName) || isOnlyPart(rawName);
  const name = unreadable ? MENU_REVIEW_LABEL : clean(rawName);
  return {
    ...row,
    id: idOf(row, place),
    name,
    displayName: name,
    rawOcrName: row.rawOcrName ?? rawName,
    title: sanitizeOcrText(firstPresent(row, 'title', 'eventTitle')),
    description: sanitizeOcrText(firstPresent(row, 'description', 'menuDescription')),
    requiresReview: Boolean(row.requiresReview) || unreadable,
    isNeedsReview: Boolean(row.isNeedsReview) || unreadable,
    ...(unreadable && { imageUri: null, imageUrl: null, ocrConfidence: 0, confidence: 0 }),
  };
}

export const normalizeMenuItemsForDisplay = (rows: unknown): Row[] =>
  Array.isArray(rows) ? rows.map(normalizeMenuForDisplay) : [];

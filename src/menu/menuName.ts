import { firstPresent, isRow, type Row, readText, textOf } from '@/core/values/read';

/** Stands in for a name that nobody could read, until the owner writes it. */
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

export function isInvalidOcrMenuName(value: unknown): boolean {
  if (typeof value !== 'string') return true;
  const name = clean(value);
  const readable = name.match(/[\sA-Za-z0-9가-힣]/g)?.length ?? 0;
  return !/[A-Za-z가-힣]/.test(name) || readable < name.length * 0.8 || NOISE.some((noise) => noise.test(name));
}

export const sanitizeOcrText = (value: unknown, fallback = ''): string =>
  isInvalidOcrMenuName(textOf(value)) ? fallback : clean(textOf(value));

/** A menu row as members see it: a name that can't be read asks for review, and its picture may show anything. */
export function normalizeMenuForDisplay(item: unknown, place = 0): Row {
  const row = isRow(item) ? item : {};
  const names = [readText(row, 'name'), readText(row, 'displayName')];
  const usable = names.find((name) => name !== MENU_REVIEW_LABEL && !isInvalidOcrMenuName(name));
  const rawName = usable ?? readText(row, 'rawOcrName', 'menuName', 'title', 'name');
  const unreadable = isInvalidOcrMenuName(rawName);
  const name = unreadable ? MENU_REVIEW_LABEL : clean(rawName);
  return {
    ...row,
    id: firstPresent(row, 'id') ?? `menu-${place + 1}`,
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

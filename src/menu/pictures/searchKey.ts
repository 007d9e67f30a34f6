import { BRACKETS, normalizeCommonMenuTypos, SEPARATORS } from './dishName';

const NOISE = /대표메뉴|대표|추천|인기|특선|점심|저녁|메인|사이드|세트|추가|보통|곱배기|기본/g;
const COUNTS = /\d+\s*(?:pcs?|pieces?|ea|인분|잔|병|캔)(?![A-Za-z0-9_])/gi;

const stripMenuSearchNoise = (text: string) => text.replace(NOISE, ' ');

/** What menu names and the texts of pictures are compared by. */
export const normalizeMenuSearchKey = (text: string): string =>
  stripMenuSearchNoise(normalizeCommonMenuTypos(text))
    .replace(BRACKETS, ' ')
    .replace(COUNTS, ' ')
    .replace(SEPARATORS, ' ')
    .replace(/\s+/g, '');

const splitMenuNameParts = (name: string) =>
  normalizeCommonMenuTypos(name)
    .replace(BRACKETS, ' ')
    .split(SEPARATORS)
    .map((part) => stripMenuSearchNoise(part).trim())
    .filter(Boolean);

const distinct = (texts: readonly string[]) => [...new Set(texts)].filter(Boolean);

/** The name as it is written, then what remains of it and of each of its dishes. */
export function buildStrictMenuSearchQueries(menuName: string): string[] {
  const name = menuName.trim();
  const parts = splitMenuNameParts(name);
  return distinct([
    name,
    normalizeCommonMenuTypos(name),
    normalizeMenuSearchKey(name),
    ...parts,
    ...parts.map(normalizeMenuSearchKey),
  ]);
}

export const buildMenuSearchTokens = (menuName: string): string[] =>
  distinct([menuName, ...splitMenuNameParts(menuName)].map(normalizeMenuSearchKey)).filter(({ length }) => length >= 2);

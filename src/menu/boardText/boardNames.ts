import { sanitizeRawLine } from './boardLines';

/** What photo reading makes of dishes whose letters look alike. */
const MENU_NAME_CORRECTIONS: [name: string, ...aliases: string[]][] = [
  ['콜라', '齧라', '켤라'],
  ['감자탕', '감자방', '감자탕'],
  ['해물뼈찜', '해물며찜', '해물뼈찜'],
  ['통뼈훈제바베큐', '등며훈제바베큐', '통뼈훈제바베큐'],
  ['우거지추가', '우거지주가', '우거지추가'],
  ['당면사리', '당연사리', '당면사리'],
  ['감자수제비', 'Üxt수제비', 'xt수제비', '감자수제비'],
  ['백세주', '백서주', '백세주'],
  ['맥주', '역주', '맥주'],
  ['막걸리', '막멵리', '막걸리'],
  ['뼈해장국', '며매장국', '뿌해장국', '뼈해장국'],
  ['황태해장국', '호~해장국', '황태해장국'],
  ['선지해장국', '선자해장국', '선지해장국'],
  ['비빔밀면', '비빔일면', '비빔밀면'],
  ['불밀면', '불일면', '불밀면'],
];

/** What names are compared by. */
export const normalizeLookupToken = (text: string): string => text.toLowerCase().replace(/[^가-힣a-z0-9]/g, '');

const CORRECTIONS = MENU_NAME_CORRECTIONS.map(([name, ...aliases]) => ({
  name,
  tokens: aliases.map(normalizeLookupToken),
}));

export function canonicalizeOcrMenuName(text: string): string {
  const name = sanitizeRawLine(text);
  const token = normalizeLookupToken(name);
  return CORRECTIONS.find(({ tokens }) => tokens.includes(token))?.name ?? name;
}

const SECTION_WORD =
  /^(?:main|side|best|menu|drink|coffee|latte|tea|dessert|ade|hot\/ice|only ice|메인|사이드|추천|음료|주류)(?:\s+(?:menu|메뉴)?\s*|(?=menu|메뉴)|$)/i;

/** A menu name as it reads without the heading before it. */
export const normalizeName = (line: string): string =>
  canonicalizeOcrMenuName(
    sanitizeRawLine(line).replace(SECTION_WORD, '').replace(/[/:]+/g, ' ').replace(/\s+/g, ' ').trim(),
  );

/** Two dishes read as one line. */
export function isCompositeOcrName(name: string): boolean {
  const token = normalizeLookupToken(name);
  // An alias of which one letter is left would be found in half of all names.
  const isIn = (alias: string) => alias.length > 1 && token.includes(alias);
  const named = CORRECTIONS.filter(({ tokens }) => tokens.some(isIn));
  return named.length > 1 || name.trim().length > 28;
}

export const isLikelyMenuName = (name: string): boolean => (name.match(/[가-힣]/g)?.length ?? 0) >= 2;

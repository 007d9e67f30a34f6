import { BRACKETS } from '../pictures/dishName';

const WORDS = '특?[소중대특]|미니|HOT|ICED?|핫|아이스|레귤러|라지|숏|미디엄|롱|[SMLRHI]|\\d인분?|[반한두세]마리';
/** Tickets and extras, which may stand alone. */
const SOLD_ALONE = '곱빼기|성인|어린이|유아|미취학|초등학생|중고생|청소년|학생|경로|보호자|비?회원';
const OTHERS = `${SOLD_ALONE}|보통|[남여]자?|일반|국산|수입|매장|홀|포장|배달|단품|세트|평일|주중|주말|주간|야간|잔|병|앞|뒤|뼈|순살`;

/** What tells the prices of one dish apart. */
const SIZE = new RegExp(`^\\(?(?:${WORDS}|${OTHERS})\\)?$`, 'i');

const MEASURE = /^\(?\d+(?:[.,]\d+)?\s*(?:ml|cc|kg|g|l|cm)\)?$/i;

/** Alone on its line, this can only be a size of what stands above it; "곱빼기" may be an extra of any dish. */
const ONLY_SIZE = new RegExp(`^\\(?(?:${WORDS})\\)?$`, 'i');

/** "60분" of a massage, "2회" of a course, "8x10" of a photograph. */
const AMOUNT = /^\(?(?:주|\d+\s*(?:[x×]\s*\d+|(?:분|시간|일|주|개월|년|회|호|박|팩|개|장|컷|p)권?))\)?$/;

export const isSize = (text: string): boolean => SIZE.test(text);

/** Whether a line tells only how much there is of what stands above it. */
export const isMeasure = (line: string): boolean => MEASURE.test(line);

/** Whether it names a size that nothing else is called by. */
export const isOnlySize = (line: string): boolean => ONLY_SIZE.test(line);

/** Whether it names nothing of its own, as "2시간 어린이" beneath "입장료". */
export const isPartOfName = (line: string): boolean =>
  isMeasure(line) || line.split(/\s+/).every((word) => isSize(word) || AMOUNT.test(word));

const ALONE = new RegExp(`^\\(?(?:${SOLD_ALONE})\\)?$`);

/** Whether a name leaves open what is sold, as "중" and "주말" do; a "2인 세트" and "2시간" of a reading room don't. */
export const isOnlyPart = (name: string): boolean =>
  name.split(/\s+/).every((word) => isMeasure(word) || (isSize(word) && !ALONE.test(word))) && !/\s세트$/.test(name);

/** "아메리카노 HOT" and "떡볶이(2인분)" as people call them; "생맥주(카스)" is called so. */
export const withoutSize = (name: string): string =>
  name
    .replace(BRACKETS, (inner) => (isPartOfName(inner.slice(1, -1)) ? ' ' : inner))
    .split(/\s+/)
    .filter((word) => word && !isPartOfName(word))
    .join(' ');

/**
 * "성인 주말" behind "디너뷔페 성인 주중", "대" behind "족발 소" and "(더블)" behind "이불 (싱글)": a size takes the place of as many
 * words as it has. `forms` are others that tell the prices of this dish apart.
 */
export function inOtherSize(name: string, size: string, forms: readonly string[] = []): string {
  const [, inBrackets] = (size.startsWith('(') && /^(.+?)\s*\([^()]*\)$/.exec(name)) || [];
  if (inBrackets) return `${inBrackets} ${size}`;
  const words = name.split(/\s+/);
  const most = size.split(/\s+/).length;
  const kept = words.findLastIndex((word) => !isPartOfName(word) && !forms.includes(word)) + 1;
  const dish = kept < words.length ? words.slice(0, Math.max(kept, words.length - most)).join(' ') : withoutSize(name);
  return `${dish} ${size}`.trim();
}

const IDEOGRAPHS: Partial<Record<string, string>> = { 小: '소', 中: '중', 大: '대', 特: '특' };

/** "탕수육 小" as its owner types it. */
export const withPlainSizes = (text: string): string =>
  text.replace(/(?<![\u3400-\u9FFF])[小中大特](?![\u3400-\u9FFF])/g, (sign) => IDEOGRAPHS[sign] ?? sign);

/** "수육(대/중/소)": a dish with the sizes to which the prices behind it belong. "(광어, 우럭)" may be what is in it. */
export function sizesBehind(name: string): { dish: string; sizes: string[] } {
  const [, dish = '', inner = ''] = /^(.+?)\s*\(([^()]+)\)$/.exec(name) ?? [];
  const sizes = inner.split(/[/,·]/).map((size) => size.trim());
  return sizes.length > 1 && (inner.includes('/') || sizes.every(isSize)) ? { dish, sizes } : { dish: name, sizes: [] };
}

/** The sizes that stand over columns of prices: "COFFEE HOT ICE". */
export function sizesOver(line: string): string[] {
  if (/\d{3}/.test(line)) return [];
  const words = line.split(/[\s/]+/);
  const sizes = words.filter((word, place) => place > 0 || isSize(word));
  return sizes.length > 1 && sizes.every(isSize) ? sizes : [];
}

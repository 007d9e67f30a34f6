import { BRACKETS } from '../pictures/dishName';

const WORDS = '특?[소중대특]|HOT|ICED?|핫|아이스|레귤러|라지|숏|미디엄|롱|[SMLRHI]|\\d인분?';
const OTHERS =
  '보통|곱빼기|[남여]자?|성인|어린이|유아|미취학|초등학생|중고생|청소년|학생|경로|보호자|비?회원|일반|국산|수입|' +
  '포장|배달|단품|세트|평일|주말|주간|야간|잔|병|앞|뒤';

/** What tells the prices of one dish apart. */
const SIZE = new RegExp(`^\\(?(?:${WORDS}|${OTHERS})\\)?$`, 'i');

const MEASURE = /^\(?\d+(?:[.,]\d+)?\s*(?:ml|cc|kg|g|l|cm)\)?$/i;

/** Alone on its line, this can only be a size of what stands above it; "곱빼기" may be an extra of any dish. */
const ONLY_SIZE = new RegExp(`^\\(?(?:${WORDS})\\)?$`, 'i');

/** "60분" of a massage, "2회" of a course, "8x10" of a photograph. */
const AMOUNT = /^\(?(?:주|\d+\s*(?:[x×]\s*\d+|(?:분|시간|일|주|개월|년|회|호|박|팩|개|장|컷)권?))\)?$/;

export const isSize = (text: string): boolean => SIZE.test(text);

/** Whether a line tells only how much there is of what stands above it. */
export const isMeasure = (line: string): boolean => MEASURE.test(line);

/** Whether it names a size that nothing else is called by. */
export const isOnlySize = (line: string): boolean => ONLY_SIZE.test(line);

/** Whether it names nothing of its own, as "2시간 어린이" beneath "입장료". */
export const isPartOfName = (line: string): boolean =>
  isMeasure(line) || line.split(/\s+/).every((word) => isSize(word) || AMOUNT.test(word));

/** "아메리카노 HOT" and "떡볶이(2인분)" as people call them. */
export const withoutSize = (name: string): string =>
  name
    .replace(BRACKETS, ' ')
    .split(/\s+/)
    .filter((word) => word && !isSize(word) && !isMeasure(word))
    .join(' ');

/** The sizes that stand over columns of prices: "COFFEE HOT ICE". */
export function sizesOver(line: string): string[] {
  if (/\d{3}/.test(line)) return [];
  const words = line.split(/[\s/]+/);
  const sizes = words.filter((word, place) => place > 0 || isSize(word));
  return sizes.length > 1 && sizes.every(isSize) ? sizes : [];
}

import { BRACKETS } from '../pictures/dishName';

const WORDS = '특?[소중대특]|HOT|ICED?|핫|아이스|레귤러|라지|숏|미디엄|롱|[SMLRHI]|\\d인분?';
const OTHERS = '보통|곱빼기|[남여]자?|성인|어린이|포장|배달|단품|세트|평일|주말|주간|야간|비?회원';

/** What tells the prices of one dish apart. */
const SIZE = new RegExp(`^\\(?(?:${WORDS}|${OTHERS})\\)?$`, 'i');

/** Alone on its line, this can only be a size of what stands above it; "곱빼기" may be an extra of any dish. */
const ONLY_SIZE = new RegExp(`^\\(?(?:${WORDS}|\\d+(?:[.,]\\d+)?\\s*(?:ml|cc|kg|g|l|cm))\\)?$`, 'i');

/** "60분" of a massage, "주 2회" of a course. */
const AMOUNT = /^\(?(?:주\s*)?\d+\s*(?:분|시간|일|주|개월|년|회|호|박|팩|개|장)권?\)?$/;

export const isSize = (text: string): boolean => SIZE.test(text);

/** Whether a line names nothing of its own. `isOpen`: what stands above it has no price, and so waits for some. */
export const isOnlySize = (line: string, isOpen: boolean): boolean =>
  ONLY_SIZE.test(line) || (isOpen && (isSize(line) || AMOUNT.test(line)));

/** "아메리카노 HOT" and "떡볶이(2인분)" as people call them. */
export const withoutSize = (name: string): string =>
  name
    .replace(BRACKETS, ' ')
    .split(/\s+/)
    .filter((word) => word && !SIZE.test(word) && !ONLY_SIZE.test(word))
    .join(' ');

/** The sizes that stand over columns of prices: "COFFEE HOT ICE". */
export function sizesOver(line: string): string[] {
  if (/\d{3}/.test(line)) return [];
  const words = line.split(/[\s/]+/);
  const sizes = words.filter(isSize);
  return sizes.length > 1 && words.length - sizes.length <= 1 ? sizes : [];
}

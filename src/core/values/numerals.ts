const LETTERS = '영일이삼사오육칠팔구';
const UNITS: Record<string, number> = { 십: 10, 백: 100, 천: 1000 };

const FIGURE = String.raw`(?:\d{1,3}(?:,\d{3})+(?!\d)|\d+)(?:\.\d+)?`;
/** A digit in letters. Alone it is a number in "칠 퍼센트", and none before most other words. */
export const SPOKEN_DIGIT = `[${LETTERS}]`;

/** Speech recognition puts blanks anywhere into a number: "이 만", "오 천", "이 십 오". */
const COUNT = String.raw`(?:(?:\d{1,3}(?:\.\d+)?|${SPOKEN_DIGIT})\s?)?`;
const BELOW_MAN = String.raw`(?:${COUNT}천)?(?:\s?${COUNT}백)?(?:\s?${COUNT}십(?:\s?${SPOKEN_DIGIT})?)?`;
const END = String.raw`(?!\d|[.,]\d)`;
/** "3천500". Fewer figures behind a blank are another number: "2만 3번" isn't 20,003. */
const REST = String.raw`(?:(?:\s?\d{3}|\d{2})${END})?`;
const MAN = String.raw`(?:${FIGURE}|${BELOW_MAN}${SPOKEN_DIGIT}?)\s?만(?:\s?\d,?\d{3}${END}|\s?${BELOW_MAN}${REST})`;

/** A number with a unit, for a pattern: "1만 5천", "십이만", "3천500". */
export const COUNTED = String.raw`(?=${FIGURE}\s?만|${COUNT}[만천백십])(?:${MAN}|${BELOW_MAN}${REST})`;

/** The same, or figures alone: "12,000". */
export const NUMERAL = `(?:${COUNTED}|${FIGURE})`;

/**
 * Stands before a numeral that is looked for in a text. What follows is no part of another number and no end of a range,
 * and letters begin a word: "소금빵이 십 퍼센트" says ten, and "군만두" nothing. Where ◆ stands for a dish, "◆만 4천원" is 4,000.
 */
export const BEGINS = String.raw`(?<!\d|\d[.,]|억\s?|[십${LETTERS}]\s?점\s?|[\d원%]\s?[-~]\s?)(?:(?=\d)|(?<![가-힣]|◆(?=[만이]\s))(?=[${LETTERS}만천백십]))`;

/** Stands before a numeral that can be nothing else: "5천", "만5천", "만오천", but not the "이만" of "이만 갈게요". */
export const PLAINLY = String.raw`(?=\d|(?:[${LETTERS}만천]\s?)+\d+\s?[천백]|[${LETTERS}]?만\s?[${LETTERS}]천)`;

/** Stands behind a numeral that is read whole or not at all: "2천5백" holds no "2천", whatever follows. */
export const WHOLLY = String.raw`(?!\d|\s?(?:\d+\s?|${SPOKEN_DIGIT})[천백십])`;

const WHOLE = new RegExp(`^(?:${NUMERAL}|${SPOKEN_DIGIT})$`);
const ADDENDS = new RegExp(String.raw`(${FIGURE}|${SPOKEN_DIGIT})?\s?([십백천])?`, 'g');

function sumOf(belowMan: string): number {
  let sum = 0;
  for (const [part, count = '일', unit = ''] of belowMan.matchAll(ADDENDS)) {
    const letter = LETTERS.indexOf(count);
    const counted = letter < 0 ? Number(count.replaceAll(',', '')) : letter;
    if (part.trim()) sum += counted * (UNITS[unit] ?? 1);
  }
  return sum;
}

/** The number that a text is; null where it is anything else. */
export function readNumeral(text: string): number | null {
  const numeral = text.trim();
  if (!WHOLE.test(numeral)) return null;
  const [man = '', rest] = numeral.split('만');
  return rest === undefined ? sumOf(man) : (sumOf(man) || 1) * 10_000 + sumOf(rest);
}

const NATIVE = '한 두 세 네 다섯 여섯 일곱 여덟 아홉 열 열한 열두'.split(' ');

/** The native numerals, with which people count hours, pieces and guests, for a pattern. */
export const NATIVE_COUNT = `(?:${[...NATIVE].reverse().join('|')})`;

/** By what people count pieces, guests and times, for a pattern: "세 송이", "3줄". */
export const COUNTERS =
  '(?:개|마리|잔|장|판|병|캔|줄|송이|다발|단|포기|근|팩|박스|상자|봉지?|켤레|벌|그릇|접시|인분|조각|쪽|알|대|채|세트|명|분|사람|번|회|시간)';

/** Stands behind a counter that is a word by itself: "네 알이요" counts, and "네 알겠어요" doesn't. */
export const COUNTS_ALONE = '(?=째?(?:이?[면나서상]|까지|부터|[은는이가을를에도만씩당])*(?:이?요)?(?![가-힣]))';

/** What is counted in either way: "두" is 2, and so are "이" and "2". */
export const readCount = (text: string): number | null => NATIVE.indexOf(text) + 1 || readNumeral(text);

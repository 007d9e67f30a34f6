const SIGNS = '■□▪▫▶▷►◆◇◈●○◎★☆♥♡♣♠✔✓※▣#';
const OPENING = '<‹〈《【[{「『';
const CLOSING = '>›〉》】\\]}」』';

const LEADING = new RegExp(`^[\\s${SIGNS}]+`, 'u');
/** Behind a price, "~" says that it is the lowest. */
const TRAILING = new RegExp(`(?<=[\\p{L}${CLOSING}])[\\s${SIGNS}:~=-]+$`, 'u');
const ENCLOSED = new RegExp(`^[${OPENING}]([^${OPENING}${CLOSING}]+)[${CLOSING}]?$`, 'u');
const MARKED = new RegExp(`^[${SIGNS}]|^[${OPENING}][^${CLOSING}]*[${CLOSING}]?$`, 'u');

/** "- 안주 -", "~ 음료 ~" */
const FRAMED = /^[-~=*─]+\s*([^\d\s].*?)\s*[-~=*─]+$/;

/** A heading between strokes like one between brackets: a stroke alone also leads to a price. */
export const inBrackets = (line: string): string => line.replace(FRAMED, '[$1]');

/** "[면류]", "■ 사이드" and "★ BEST ★" without what only makes them stand out. */
export const withoutMarks = (text: string): string =>
  inBrackets(text).replace(LEADING, '').replace(TRAILING, '').replace(ENCLOSED, '$1').trim();

/** Whether a board makes a line stand out, as it does with its headings. */
export const isMarked = (text: string): boolean => MARKED.test(inBrackets(text.trim()));

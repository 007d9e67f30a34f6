import { isHeading, SECTION_LABEL_RE } from './boardLines';

/** Each also names a dish on some board. */
const GROUP =
  '커피|논\\s*커피|디카페인|티|차|전통차|허브티|에이드|스무디|프라페|음료수?|탄산음료|주류|와인|칵테일|디저트|베이커리|브런치|' +
  '식사|단품|세트|면|밥|탕|찌개|전골|찜|구이|볶음|안주|마른안주|피자|파스타|버거|치킨|사이드|토핑|사리|추가|시그니처|런치|디너|점심|저녁|' +
  'non[\\s-]?coffee|beverages?|drinks?|smoothie|bakery|bread|brunch|signature|pasta|pizza|salad|burger|wine|beer|set';
const GROUPS = new RegExp(`^(?:${GROUP})(?:\\s*[&＆/·,+]\\s*(?:${GROUP}))*$`, 'i');

/** Whether a line can stand over a group of dishes. It may be a dish as well: only what is around it tells. */
export const mayBeHeading = (line: string): boolean =>
  GROUPS.test(line) || SECTION_LABEL_RE.test(line) || isHeading(line);

/** What stands over them all is never sold, whatever was read beside it. */
const BOARD = /^(?:메뉴판?|차림표|menu)$/i;

/** The dishes of a board without its headings: those have no price, and dishes with one follow them. */
export function withoutHeadings<Item>(
  items: readonly Item[],
  read: (item: Item) => { name: string; isPriced: boolean },
): Item[] {
  const lastPriced = items.map((item) => read(item).isPriced).lastIndexOf(true);
  return items.filter((item, place) => {
    const { name, isPriced } = read(item);
    return !BOARD.test(name) && (isPriced || place > lastPriced || !mayBeHeading(name));
  });
}

import { isNeverSold, isNote } from './headings';
import { withoutMarks } from './marks';
import { isMeasure, isOnlySize, isPartOfName, withoutSize } from './sizes';

/** Many drinks come in one of them alone. */
export const TEMPERATURE = /^(?:HOT|ICED?|핫|아이스)$/i;

interface Placed<Item> {
  item: Item;
  /** What stands over it without a price. */
  under: string;
}

/** "라떼" beneath "ICE", "기본케어" beneath "네일". */
const nameUnder = (name: string, heading: string) =>
  TEMPERATURE.test(heading) ? `${name} ${heading}` : `${heading} ${name}`;

/**
 * "소 33,000" and "대 43,000" beneath "족발" are two dishes of that name. Of two that are called the same, each takes the
 * name of what it stands beneath.
 */
export function withWholeNames<Item extends { name: string }>(
  items: readonly Item[],
  /** Null where it has none. */
  priceOf: (item: Item) => number | null,
): Item[] {
  const placed: Placed<Item>[] = [];
  let under = '';
  /** What a size would belong to, and its own price. */
  let [dish, dishPrice] = ['', null as number | null];
  for (const item of items) {
    const { name } = item;
    const price = priceOf(item);
    if (price === null && (isNote(name) || isNeverSold(name))) {
      placed.push({ item, under: '' });
      continue;
    }
    // "특 +2,000" beneath a dish for 9,000 is an extra.
    const isSizeOf = dishPrice === null ? isPartOfName(name) : isOnlySize(name) && (price ?? 0) * 2 > dishPrice;
    if (dish && price !== null && (isMeasure(name) || isSizeOf)) {
      if (dishPrice === null && placed.at(-1)?.item.name === dish) placed.pop();
      placed.push({ item: { ...item, name: `${withoutMarks(dish)} ${name}` }, under: '' });
      continue;
    }
    dishPrice = price;
    dish = price === null ? name : withoutSize(name);
    if (price === null) under = withoutMarks(name);
    placed.push({ item, under: price === null ? '' : under });
  }
  const isAmbiguous = (one: Placed<Item>) =>
    placed.some(
      (other) =>
        other.item.name === one.item.name &&
        other.under !== one.under &&
        ![null, priceOf(one.item)].includes(priceOf(other.item)),
    );
  const told = placed.filter((one) => one.under && isAmbiguous(one));
  const headings = new Set(told.map((one) => one.under));
  return placed
    .filter(({ item }) => priceOf(item) !== null || !headings.has(withoutMarks(item.name)))
    .map((one) => (told.includes(one) ? { ...one.item, name: nameUnder(one.item.name, one.under) } : one.item));
}

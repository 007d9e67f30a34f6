import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { textOf } from '@/core/values/read';

type Dish = Pick<KioskMenuItem, 'name' | 'unitPrice'>;

/** What a dish is known by wherever its name stands: boards and owners set the blanks as they like, "앙 버터" and "앙버터". */
export const dishKey = (name: string): string => textOf(name).normalize('NFC').replace(/\s/g, '').toLowerCase();

/** Whether two menus speak of one dish. What has no name yet may be anything. */
export const isSameDish = (one: Pick<Dish, 'name'>, other: Pick<Dish, 'name'>): boolean =>
  dishKey(one.name) !== '' && dishKey(one.name) === dishKey(other.name);

/** The same dish in another menu, which numbers it differently. One name at two prices may be two of them. */
export function findDish<Item extends Dish>(menu: readonly Item[], dish: Dish): Item | undefined {
  const known = menu.filter((item) => isSameDish(item, dish));
  return known.find((item) => item.unitPrice === dish.unitPrice) ?? known[0];
}

/** The same, taken out of what is left of the other menu: each of its dishes answers one. */
export function takeDish<Item extends Dish>(
  left: Item[],
  dish: Dish,
  isMeant: (item: Item) => boolean = () => true,
): Item | undefined {
  const found = findDish(left.filter(isMeant), dish);
  if (found) left.splice(left.indexOf(found), 1);
  return found;
}

/** What is on a menu and not among those dishes. */
export const withoutDishes = <Item extends Pick<Dish, 'name'>>(
  menu: readonly Item[],
  dishes: readonly Pick<Dish, 'name'>[],
): Item[] => menu.filter((item) => !dishes.some((other) => isSameDish(item, other)));

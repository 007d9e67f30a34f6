import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { normalizeText } from '@/core/values/read';

type Dish = Pick<KioskMenuItem, 'name' | 'unitPrice'>;

/** The same dish in another menu, which numbers it differently. One name at two prices may be two of them. */
export function findDish<Item extends Dish>(menu: readonly Item[], { name, unitPrice }: Dish): Item | undefined {
  const known = menu.filter((item) => normalizeText(item.name) === normalizeText(name));
  return known.find((item) => item.unitPrice === unitPrice) ?? known[0];
}

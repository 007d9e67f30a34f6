import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { Row } from '@/core/values/read';
import { ownMenuOf } from '@/kiosk/joinKiosk';
import { isReplaced } from '@/kiosk/kioskMenu';
import { type HiddenItem, loadPwaKioskReviewSession, ownMenuKey } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { withoutDishes } from '@/menu/findDish';
import { untilKept } from './keepReview';
import { hiddenOf } from './reviewedMenu';

/** What the shop has sold and its kiosk doesn't any more, as it was sold last. */
export async function findFormerDishes(kioskJson: Row | null): Promise<HiddenItem[]> {
  await untilKept(ownMenuKey());
  const kept = await loadPwaKioskReviewSession(ownMenuKey());
  if (!kept) return [];
  const own = ownMenuOf(kept, kioskJson);
  const hidden = hiddenOf({ ...own, editableMenuItems: readKioskItems(kioskJson) });
  // A heading was never on sale.
  return (own.hiddenItems ?? []).filter(({ item }) => hidden.includes(item) && item.unitPrice !== null);
}

/** Which of them stay hidden, though a menu lists them. Those whose place another menu has taken come back with it. */
export function hiddenFrom(
  listed: readonly Pick<KioskMenuItem, 'name'>[],
  former: readonly HiddenItem[],
): HiddenItem[] {
  const hidden = former.filter((dish) => !dish.isReplaced);
  const left = withoutDishes(
    listed,
    hidden.map(({ item }) => item),
  );
  return isReplaced(listed, left) ? [] : hidden;
}

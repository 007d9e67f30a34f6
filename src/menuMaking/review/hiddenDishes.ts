import type { Row } from '@/core/values/read';
import { ownMenuOf } from '@/kiosk/kioskMenu';
import { type HiddenItem, loadPwaKioskReviewSession, ownMenuKey } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { untilKept } from './keepReview';
import { hiddenOf } from './reviewedMenu';

/** What the shop's owner has hidden, here or elsewhere, and its kiosk doesn't sell. A heading was never on sale. */
export async function findHiddenDishes(kioskJson: Row | null): Promise<HiddenItem[]> {
  await untilKept(ownMenuKey());
  const kept = await loadPwaKioskReviewSession(ownMenuKey());
  const own = kept && ownMenuOf(kept, kioskJson);
  const hidden = own ? hiddenOf({ ...own, editableMenuItems: readKioskItems(kioskJson) }) : [];
  return (own?.hiddenItems ?? []).filter(({ item }) => hidden.includes(item) && item.unitPrice !== null);
}

import type { Row } from '@/core/values/read';
import { ownMenuOf } from '@/kiosk/kioskMenu';
import { type HiddenItem, type KioskReview, loadPwaKioskReviewSession, ownMenuKey } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { untilKept } from './keepReview';
import { hiddenOf } from './reviewedMenu';

async function findOwnMenu(): Promise<KioskReview | null> {
  await untilKept(ownMenuKey());
  return loadPwaKioskReviewSession(ownMenuKey());
}

function offKiosk(own: KioskReview, kioskJson: Row | null): HiddenItem[] {
  const hidden = hiddenOf({ ...own, editableMenuItems: readKioskItems(kioskJson) });
  // A heading was never on sale.
  return (own.hiddenItems ?? []).filter(({ item }) => hidden.includes(item) && item.unitPrice !== null);
}

/** What the shop's owner has hidden and its kiosk doesn't sell. */
export async function findHiddenDishes(kioskJson: Row | null): Promise<HiddenItem[]> {
  const own = await findOwnMenu();
  return own ? offKiosk(own, kioskJson) : [];
}

/** The same with what was taken off the kiosk elsewhere, as the shop sold it last. */
export async function findFormerDishes(kioskJson: Row | null): Promise<HiddenItem[]> {
  const own = await findOwnMenu();
  return own ? offKiosk(ownMenuOf(own, kioskJson), kioskJson) : [];
}

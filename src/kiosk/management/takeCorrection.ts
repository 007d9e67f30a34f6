import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { RevisedMenu } from '@/core/wire/rest/kioskHistory';
import { findDish } from '@/menu/findDish';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { ownMenuOf } from '../kioskMenu';
import {
  inReviewOrder,
  type KioskReview,
  loadPwaKioskReviewSession,
  ownMenuKey,
  savePwaKioskReviewSession,
} from '../kioskReview';
import type { RecordedMenu } from './kioskRecord';

type Correction = Partial<Pick<KioskMenuItem, 'name' | 'unitPrice'>>;

function correct(review: KioskReview, menu: RecordedMenu, correction: Correction): KioskReview {
  const { editableMenuItems, hiddenItems = [] } = review;
  const all = [...editableMenuItems, ...hiddenItems.map(({ item }) => item)];
  const known = all.find(({ menuId, id }) => (menuId || id) === menu.id) ?? findDish(all, menu);
  const corrected = (item: KioskMenuItem) => (item === known ? { ...item, ...correction } : item);
  // It isn't sold any more: its merchant can bring it back.
  const { id, name, unitPrice } = menu;
  const gone = known ? [] : [{ item: { id, menuId: id, name, unitPrice, ...correction }, place: all.length }];
  return {
    ...review,
    editableMenuItems: editableMenuItems.map(corrected),
    hiddenItems: [...hiddenItems.map(({ item, place }) => ({ item: corrected(item), place })), ...gone],
  };
}

/** The menu with what the merchant has put right of a record. What else the record says may be long outdated. */
export const withCorrections = (
  review: KioskReview,
  record: readonly RecordedMenu[],
  revised: readonly RevisedMenu[],
): KioskReview =>
  record.reduce((now, menu) => {
    const { name = menu.name, unitPrice = menu.unitPrice } = revised.find(({ id }) => id === menu.id) ?? {};
    const correction = { ...(name !== menu.name && { name }), ...(unitPrice !== menu.unitPrice && { unitPrice }) };
    return Object.keys(correction).length > 0 ? correct(now, menu, correction) : now;
  }, review);

/**
 * Lets the corrections of a record wait among the changes of the shop's menu on this phone, until their merchant saves
 * them. The server keeps them as the new record.
 */
export async function takeCorrection(
  record: readonly RecordedMenu[],
  revised: readonly RevisedMenu[],
  newRecord: string,
): Promise<void> {
  const kioskJson = await findOwnedKioskMenu();
  await inReviewOrder(ownMenuKey(), async () => {
    const own = ownMenuOf(await loadPwaKioskReviewSession(ownMenuKey()), kioskJson);
    const corrected = withCorrections(own, record, revised);
    await savePwaKioskReviewSession(ownMenuKey(), { ...corrected, correctedRecord: newRecord });
  });
}

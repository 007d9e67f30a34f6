import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { withFieldsOf } from '@/core/values/joinChanges';
import type { Row } from '@/core/values/read';
import type { RevisedMenu } from '@/core/wire/rest/kioskHistory';
import { findDish } from '@/menu/findDish';
import { ownMenuOf } from '../joinKiosk';
import { basesOf } from '../kioskMenu';
import {
  inReviewOrder,
  type KioskReview,
  loadPwaKioskReviewSession,
  ownMenuKey,
  savePwaKioskReviewSession,
} from '../kioskReview';
import type { RecordedMenu } from './kioskRecord';

type Correction = Partial<Pick<KioskMenuItem, 'name' | 'unitPrice'>>;

/** `recorded`: what the record said in place of the correction, which was made from it. */
function correct(review: KioskReview, menu: RecordedMenu, correction: Correction, recorded: Correction): KioskReview {
  const { editableMenuItems, hiddenItems = [] } = review;
  const all = [...editableMenuItems, ...hiddenItems.map(({ item }) => item)];
  const known = all.find((item) => menuIdOf(item) === menu.id) ?? findDish(all, menu);
  const corrected = (item: KioskMenuItem) => (item === known ? { ...item, ...correction } : item);
  const hidden = hiddenItems.map((other) => ({ ...other, item: corrected(other.item) }));
  // It isn't sold any more: its merchant can bring it back.
  const { id, name, unitPrice } = menu;
  const gone = known ? [] : [{ item: { id, menuId: id, name, unitPrice, ...correction }, place: all.length }];
  const bases = basesOf(review) ?? [];
  const isKnown = (dish: KioskMenuItem) => known !== undefined && dish.id === menuIdOf(known);
  const isNews = known && !editableMenuItems.includes(known) && !bases.some(isKnown);
  const off = isNews ? [{ ...known, id: menuIdOf(known), isOff: true }] : [];
  // Where the menu says the same as the record, that was corrected before, and the kiosk may never have sold it.
  const isOutdated = (field: string) => {
    const name = field as keyof Correction;
    return name in recorded && known?.[name] !== recorded[name];
  };
  return {
    ...review,
    editableMenuItems: editableMenuItems.map(corrected),
    hiddenItems: [...hidden, ...gone],
    soldThen: [...bases, ...off].map((dish) =>
      isKnown(dish) ? withFieldsOf(dish, { ...dish, ...recorded }, isOutdated) : dish,
    ),
  };
}

/**
 * The menu with what the merchant has put right of a record. What else the record says may be long outdated, and where the
 * kiosk has another name or price by now, its merchant is asked when they save.
 */
export const withCorrections = (
  review: KioskReview,
  record: readonly RecordedMenu[],
  revised: readonly RevisedMenu[],
): KioskReview =>
  record.reduce((now, menu) => {
    const { name = menu.name, unitPrice = menu.unitPrice } = revised.find(({ id }) => id === menu.id) ?? {};
    const [isRenamed, isRepriced] = [name !== menu.name, unitPrice !== menu.unitPrice];
    if (!isRenamed && !isRepriced) return now;
    const correction = { ...(isRenamed && { name }), ...(isRepriced && { unitPrice }) };
    const recorded = { ...(isRenamed && { name: menu.name }), ...(isRepriced && { unitPrice: menu.unitPrice }) };
    return correct(now, menu, correction, recorded);
  }, review);

/**
 * Lets the corrections of a record wait among the changes of the shop's menu on this phone, until their merchant saves
 * them. The server keeps them as the new record. Answers the names of those dishes that aren't on sale.
 */
export async function takeCorrection(
  record: readonly RecordedMenu[],
  revised: readonly RevisedMenu[],
  newRecord: string,
  kioskJson: Row | null,
): Promise<string[]> {
  return inReviewOrder(ownMenuKey(), async () => {
    const own = ownMenuOf(await loadPwaKioskReviewSession(ownMenuKey()), kioskJson);
    const corrected = withCorrections(own, record, revised);
    // What the kiosk sells like that already is no change that waits.
    const joined = ownMenuOf(corrected, kioskJson);
    await savePwaKioskReviewSession(ownMenuKey(), { ...joined, correctedRecord: newRecord });
    const before = own.hiddenItems?.map(({ item }) => item) ?? [];
    const hidden = corrected.hiddenItems?.map(({ item }) => item) ?? [];
    return hidden.filter((item) => !before.includes(item)).map(({ name }) => name);
  });
}

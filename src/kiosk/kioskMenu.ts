import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { canonicalText, isSameData } from '@/core/values/canonicalText';
import type { Row } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { findDish, takeDish } from '@/menu/findDish';
import { asRead, fillFromKiosk, isOwnPhoto, isSentAs, TEXTS } from './joinDish';
import { type KioskReview, type SoldDish, withoutBytes } from './kioskReview';
import { readRepresentativeId } from './ownedKioskBoard';
import { readKioskItems } from './readKioskItem';

/** Either on or off: who has changed it in both places has done the same. */
const SWITCHES = [
  ...['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled'],
  ...['deliveryRequestEnabled', 'pickupLabelAsTakeout'],
] as (keyof KioskMenuItem)[];

/** The menu of a kiosk before its owner changes anything. */
export function menuOf(kioskJson: Row | null): KioskReview {
  const editableMenuItems = readKioskItems(kioskJson);
  const representativeId = readRepresentativeId(kioskJson);
  const representative = editableMenuItems.find(({ id }) => id === representativeId) ?? editableMenuItems[0];
  return {
    editableMenuItems,
    approvedIds: representative ? [representative.id] : [],
    confirmedIndustryKey: '',
    kioskJson,
  };
}

/** Which of the items each dish of the kiosk is: by its number there, or else by its name. */
export function pair<Item extends Pick<KioskMenuItem, 'name' | 'unitPrice'>>(
  sold: readonly KioskMenuItem[],
  items: readonly Item[],
  numberOf: (item: Item) => string | undefined,
): Map<KioskMenuItem, Item> {
  const left = items.filter((item) => !sold.some(({ id }) => id === numberOf(item)));
  const pairs = new Map<KioskMenuItem, Item>();
  for (const dish of sold) {
    const found = items.find((item) => numberOf(item) === dish.id) ?? takeDish(left, dish);
    if (found) pairs.set(dish, found);
  }
  return pairs;
}

/** Each dish as it was when the menu last agreed with the kiosk about it; null where nobody has noted it. */
export const basesOf = ({ kioskJson, soldThen }: KioskReview): SoldDish[] | null =>
  soldThen ?? (kioskJson && readKioskItems(kioskJson));

/** The menu beside its kiosk: which dish is which, and what the menu has known of the kiosk. */
export function compare(review: KioskReview, kioskJson: Row | null) {
  const { editableMenuItems, hiddenItems = [], sentItems = [] } = review;
  const isKiosks = review.kioskJson !== null;
  // What was read from a photo counts its dishes as it likes.
  const numberOf = ({ menuId, id }: KioskMenuItem) => menuId || (isKiosks ? id : '');
  const sold = readKioskItems(kioskJson);
  const shown = pair(sold, editableMenuItems, numberOf);
  // A name without a price was taken for a heading, and never sold.
  const dishes = hiddenItems.map(({ item }) => item).filter(({ unitPrice }) => unitPrice !== null);
  const others = sold.filter((dish) => !shown.has(dish));
  const hidden = pair(others, dishes, numberOf);
  const bases = basesOf(review);
  const baseOf = (item: KioskMenuItem) => bases?.find(({ id }) => id === numberOf(item));
  const soldThen = bases?.filter(({ isOff }) => !isOff);
  const before = pair(sold, soldThen ?? [], ({ id }) => id);
  const isKnown = (dish: KioskMenuItem) => !soldThen || before.has(dish) || isSentAs(sentItems, dish);
  return { isKiosks, sold, shown, hidden, bases, baseOf, soldThen, before, isKnown };
}

/**
 * A menu from outside as it begins beside the kiosk: its owner sees there what is known of each dish. `former`: those that
 * the shop has sold before, and sells again with this menu.
 */
export function beginBeside(
  kioskJson: Row | null,
  review: KioskReview,
  former: readonly KioskMenuItem[] = [],
): KioskReview {
  const { sold, shown } = compare(review, kioskJson);
  const known = new Map([...shown].map(([dish, item]) => [item, { ...dish, menuId: dish.id }]));
  const begin = (item: KioskMenuItem) => {
    const dish = known.get(item) ?? former.find((one) => menuIdOf(one) === item.menuId) ?? findDish(former, item);
    return dish ? fillFromKiosk(item, dish) : item;
  };
  return { ...review, editableMenuItems: review.editableMenuItems.map(begin), soldThen: sold };
}

/** What the kiosk sold before a menu from outside began, which says nothing of it. */
export function othersOf(review: KioskReview, kioskJson: Row | null): KioskMenuItem[] {
  const { isKiosks, sold, shown, hidden, isKnown } = compare(review, kioskJson);
  return isKiosks ? [] : sold.filter((dish) => !shown.has(dish) && !hidden.has(dish) && isKnown(dish));
}

/** What the kiosk has given up and the menu still holds, so that it is known again when it comes back. */
export function offSale(
  { editableMenuItems, hiddenItems = [] }: KioskReview,
  bases: readonly SoldDish[] | null,
  sold: readonly KioskMenuItem[],
): SoldDish[] {
  const held = new Set([...editableMenuItems, ...hiddenItems.map(({ item }) => item)].map(menuIdOf));
  const isOff = ({ id }: SoldDish) => held.has(id) && !sold.some((dish) => dish.id === id);
  return (bases ?? []).filter(isOff).map((dish) => ({ ...dish, isOff: true }));
}

/** The menu once the kiosk has taken it as it is. */
export function withAgreement(review: KioskReview): KioskReview {
  const sold = review.editableMenuItems.map((item) => ({ ...asRead(withoutBytes(item)), id: menuIdOf(item) }));
  return { ...review, soldThen: [...sold, ...offSale(review, basesOf(review), sold)] };
}

/** Nobody takes a menu off dish by dish: where nothing is left of one, another has taken its place. */
export const isReplaced = (menu: readonly unknown[], left: readonly unknown[]): boolean =>
  menu.length > 0 && left.length === 0;

/** All that an owner can change of a dish. A picture that stands in for a photo isn't theirs. */
function ownedOf(item: KioskMenuItem) {
  const read = asRead(item);
  const { imageUri } = withoutBytes(read);
  return [...[...TEXTS, ...SWITCHES].map((name) => read[name]), isOwnPhoto(read) && imageUri];
}

/** The dishes that were taken off the kiosk elsewhere while changes of them waited here, by name. */
export function lostSales(before: KioskReview, after: KioskReview): string[] {
  const { baseOf } = compare(after, null);
  return (after.hiddenItems ?? []).flatMap(({ item }) => {
    const base = baseOf(item);
    const wasShown = before.editableMenuItems.some(({ id }) => id === item.id);
    return wasShown && base && !isSameData(ownedOf(base), ownedOf(item)) ? item.name : [];
  });
}

/** What the kiosk doesn't sell like this yet, or shall sell no more, as far as the menu knows. */
function changesOf(review: KioskReview): { changed: KioskMenuItem[]; off: SoldDish[] } {
  const { baseOf, soldThen = [] } = compare(review, null);
  const changed = review.editableMenuItems.filter((item) => {
    const base = baseOf(item);
    return !base || base.isOff || !isSameData(ownedOf(base), ownedOf(item));
  });
  const kept = new Set(review.editableMenuItems.map(baseOf));
  return { changed, off: soldThen.filter((dish) => !kept.has(dish)) };
}

/** Whether the shop's own menu holds what its kiosk doesn't sell yet, or lacks what that does. */
export function isAhead(review: KioskReview): boolean {
  const { changed, off } = changesOf(review);
  return changed.length + off.length > 0;
}

/** Notes what is about to be sent: until its answer is there, nobody knows whether it has arrived. */
export function withSent(review: KioskReview): KioskReview {
  const { changed, off } = changesOf(review);
  const sent = changed.map((item) => {
    const { id, name, unitPrice, introLine, description, detailDescription, features, tags } = asRead(item);
    const texts = { introLine, description: description || detailDescription, detailDescription, features, tags };
    return { id, name, unitPrice, ...texts, ...(isOwnPhoto(item) && { imageUri: withoutBytes(item).imageUri }) };
  });
  const gone = off.map(({ id, name, unitPrice }) => ({ id, name, unitPrice, isOff: true }));
  return { ...review, sentItems: uniqueBy([...sent, ...gone, ...(review.sentItems ?? [])], canonicalText) };
}

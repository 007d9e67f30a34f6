import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { isSameData } from '@/core/values/canonicalText';
import { withFieldsOf } from '@/core/values/joinChanges';
import type { Row } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { isSameDish } from '@/menu/findDish';
import { asRead, type Dispute, isIn, joinDish, TEXTS } from './joinDish';
import { basesOf, compare, isReplaced, menuOf, offSale } from './kioskMenu';
import type { HiddenItem, KioskReview, SoldDish } from './kioskReview';
import { readRepresentativeId } from './ownedKioskBoard';

type Beside = ReturnType<typeof compare>;

/** What was sent of a dish since nobody knows whether it has arrived. */
const sentOf = ({ sentItems = [] }: KioskReview, own: KioskMenuItem, dish = own): SoldDish[] =>
  sentItems.filter((item) => item.id === own.id || item.id === dish.id || isSameDish(item, dish));

/** What becomes of a dish of the kiosk in the menu: it is on sale there, hidden, or neither. */
interface JoinedDish {
  item?: KioskMenuItem;
  hidden?: HiddenItem;
  dispute?: Dispute;
  /** As both have it by now. In a field that is disputed they haven't agreed. */
  agreed: KioskMenuItem;
}

function joinSold(review: KioskReview, beside: Beside, dish: KioskMenuItem): JoinedDish {
  const { isKiosks, shown, hidden, baseOf, before, isKnown } = beside;
  const { editableMenuItems, hiddenItems = [] } = review;
  const own = shown.get(dish) ?? hidden.get(dish);
  if (!own) {
    if (isKiosks && isKnown(dish)) return { agreed: dish };
    const isTaken = [...editableMenuItems, ...hiddenItems.map(({ item }) => item)].some(({ id }) => id === dish.id);
    return { item: { ...dish, id: isTaken ? `kiosk-${dish.id}` : dish.id, menuId: menuIdOf(dish) }, agreed: dish };
  }
  const isOff = !shown.has(dish);
  // What was hidden, and is sold again elsewhere, hasn't changed here as far as anybody knows.
  const returned = isOff && !isKnown(dish) ? { ...asRead(own), isOff } : undefined;
  const { joined, known, fields } = joinDish(isOff ? { ...own, isOff } : own, dish, {
    origin: baseOf(own) ?? returned,
    price: before.get(dish)?.unitPrice ?? null,
    sent: sentOf(review, own, dish),
  });
  const { isOff: staysOff, ...item } = joined;
  // What else of it has changed in both places matters once it is sold.
  const open = staysOff ? fields.filter((field) => field === 'isOff') : fields;
  return {
    ...(staysOff ? { hidden: { place: 0, ...hiddenItems.find((entry) => entry.item === own), item } } : { item }),
    ...(open.length > 0 && { dispute: { mine: joined, sold: dish, fields: open } }),
    agreed: withFieldsOf(dish, known, isIn(fields)),
  };
}

/** A dish that comes to the kiosk's stands behind the one that it follows in its own menu. */
function addBehind(items: KioskMenuItem[], earlier: readonly KioskMenuItem[], item: KioskMenuItem): void {
  const places = earlier.map((other) => items.findIndex(({ id }) => id === other.id));
  const last = places.findLast((place) => place >= 0) ?? (earlier.length > 0 ? items.length : -1);
  items.splice(last + 1, 0, item);
}

/** Adds what the kiosk doesn't sell yet to what it sells. What was taken off there is hidden. */
function addOwn(items: KioskMenuItem[], review: KioskReview, beside: Beside) {
  const { isKiosks, sold, shown, baseOf, soldThen = [], before } = beside;
  const { editableMenuItems, hiddenItems = [] } = review;
  const isOther = sold.length > 0 && isReplaced(soldThen, [...before.keys()]);
  const replaced = new Set(hiddenItems.flatMap((entry) => (entry.isReplaced ? menuIdOf(entry.item) : [])));
  const paired = new Set(shown.values());
  const gone: HiddenItem[] = [];
  const disputes: Dispute[] = [];
  for (const [place, item] of editableMenuItems.entries()) {
    if (paired.has(item)) continue;
    const base = baseOf(item);
    const sent = sentOf(review, item);
    // Who has hidden it themselves, and brings it back, has lost nothing.
    if (base && !base.isOff && !sent.some(({ isOff }) => isOff)) {
      gone.push({ item, place, ...((isOther || replaced.has(menuIdOf(item))) && { isReplaced: true }) });
      continue;
    }
    addBehind(items, isKiosks ? editableMenuItems.slice(0, place) : items, item);
    // It may have arrived and been taken off since.
    const isUnsure = sold.length > 0 && sent.some(({ isOff }) => !isOff);
    if (isUnsure) disputes.push({ mine: item, sold: { ...item, isOff: true }, fields: ['isOff'] });
  }
  return { gone, disputes };
}

/**
 * What was sent of a menu and the kiosk still has otherwise. Once that is as it was wanted, what differs was changed
 * elsewhere.
 */
function stillSent(review: KioskReview, { sold, shown, hidden }: Beside): SoldDish[] {
  const unwanted = new Set(sold.flatMap((dish) => sentOf(review, shown.get(dish) ?? hidden.get(dish) ?? dish, dish)));
  const isSold = (item: SoldDish) =>
    sold.some((dish) => TEXTS.every((name) => !(name in item) || isSameData(item[name], dish[name])));
  return (review.sentItems ?? []).filter((item) => (item.isOff ? unwanted.has(item) : !isSold(item)));
}

/**
 * The menu with what has become of its kiosk meanwhile. What was changed here counts, and all else is as the kiosk has it.
 * What this menu has never known stays; what was taken off the kiosk elsewhere waits among the hidden dishes. Where both
 * have written one field, this menu keeps its own until `settle` says which counts.
 */
export function joinKiosk(review: KioskReview, kioskJson: Row | null): { review: KioskReview; disputes: Dispute[] } {
  const { hiddenItems = [], sentItems } = review;
  const beside = compare(review, kioskJson);
  const { isKiosks, sold, hidden, bases } = beside;
  const dishes = sold.map((dish) => joinSold(review, beside, dish));
  const items = dishes.flatMap(({ item }) => item ?? []);
  const { gone, disputes } = addOwn(items, review, beside);
  const paired = new Set(hidden.values());
  const waiting = hiddenItems.filter(({ item }) => !paired.has(item));
  const stillHidden = dishes.flatMap((dish) => dish.hidden ?? []);
  const joined: KioskReview = {
    ...review,
    editableMenuItems: items,
    hiddenItems: uniqueBy([...gone, ...waiting, ...stillHidden], ({ item }) => menuIdOf(item)),
    approvedIds: joinRepresentatives(review, kioskJson, items),
    ...(sentItems && { sentItems: stillSent(review, beside) }),
    ...(isKiosks && { kioskJson }),
  };
  const agreed = dishes.map((dish) => dish.agreed);
  return {
    review: { ...joined, soldThen: [...agreed, ...offSale(joined, bases, agreed)] },
    disputes: [...dishes.flatMap(({ dispute }) => dispute ?? []), ...disputes],
  };
}

/** The shop's own menu: what the phone has kept of it, with what has become of the kiosk since. */
export const ownMenuOf = (kept: KioskReview | null, kioskJson: Row | null): KioskReview =>
  // What was begun before there was a kiosk belongs to it as well.
  kept ? joinKiosk({ ...kept, kioskJson: kept.kioskJson ?? {} }, kioskJson).review : menuOf(kioskJson);

/** The dish that stands for the shop, which may have become another one elsewhere, comes first. */
function joinRepresentatives(
  { approvedIds, editableMenuItems, kioskJson: before }: KioskReview,
  kioskJson: Row | null,
  items: readonly KioskMenuItem[],
): string[] {
  const [former, now] = [before, kioskJson].map((kiosk) => {
    const number = readRepresentativeId(kiosk);
    return items.find((item) => menuIdOf(item) === number)?.id;
  });
  const own = approvedIds.find((marked) => items.some(({ id }) => id === marked));
  // What was only marked after it doesn't follow a dish that was taken off elsewhere.
  const isLost = own !== approvedIds.find((marked) => editableMenuItems.some(({ id }) => id === marked));
  // A menu from outside may come beside the one that its shop is known for.
  const isNews = now && (before === null || (former !== now && former === own) || isLost);
  const next = now ?? items[0]?.id ?? '';
  return [...new Set(isNews ? [now, ...approvedIds] : own ? approvedIds : [...approvedIds, next])];
}

/** The menu once its owner has said what counts of the disputed fields: what they have written here, or the kiosk's. */
export function settle(review: KioskReview, disputes: readonly Dispute[], takesSold: boolean): KioskReview {
  const { editableMenuItems, hiddenItems = [], sentItems } = review;
  const taken = (item: SoldDish, { sold, fields }: Dispute): SoldDish =>
    withFieldsOf(item, sold, isIn(fields.filter((field) => field !== 'isOff')));
  const soldThen = basesOf(review)?.map((dish) => {
    const dispute = disputes.find(({ sold }) => sold.id === dish.id);
    return dispute ? taken(dish, dispute) : dish;
  });
  const disputeOf = (item: KioskMenuItem) => disputes.find(({ mine }) => takesSold && mine.id === item.id);
  const isMoved = (item: KioskMenuItem) => disputeOf(item)?.fields.includes('isOff') === true;
  const shown = editableMenuItems.filter((item) => !isMoved(item));
  const back = hiddenItems.flatMap(({ item }) => (isMoved(item) ? item : []));
  const off = editableMenuItems.flatMap((item, place) => (isMoved(item) ? { item, place } : []));
  // Their owner has seen what arrived of them.
  const isOpen = (item: KioskMenuItem) =>
    !disputes.some(({ mine, sold }) => item.id === mine.id || isSameDish(item, sold));
  return {
    ...review,
    editableMenuItems: [...shown, ...back].map((item) => {
      const dispute = disputeOf(item);
      return dispute ? taken(item, dispute) : item;
    }),
    ...(review.hiddenItems && { hiddenItems: [...hiddenItems.filter(({ item }) => !isMoved(item)), ...off] }),
    ...(soldThen && { soldThen }),
    ...(sentItems && { sentItems: sentItems.filter(isOpen) }),
  };
}

import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { canonicalText, isSameData } from '@/core/values/canonicalText';
import { joinFields, joinItems, withFieldsOf } from '@/core/values/joinChanges';
import type { Row } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { findDish, isSameDish, takeDish } from '@/menu/findDish';
import { type HiddenItem, type KioskReview, type SoldDish, withoutBytes } from './kioskReview';
import { readRepresentativeId } from './ownedKioskBoard';
import { COUNTS, readKioskItem, readKioskItems } from './readKioskItem';

const TEXTS = ['name', 'unitPrice', 'introLine', 'description', 'detailDescription', 'features', 'tags'] as const;
/** What an owner gives a dish, and is asked about where it was given something else elsewhere. */
const WRITTEN = [...TEXTS, 'imageUri'] as const;
export type WrittenField = (typeof WRITTEN)[number];
/** Either on or off: who has changed it in both places has done the same. */
const SWITCHES = [
  ...['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled'],
  ...['deliveryRequestEnabled', 'pickupLabelAsTakeout'],
] as (keyof KioskMenuItem)[];

/** A dish that was changed here and on the kiosk. */
export interface Dispute {
  mine: KioskMenuItem;
  sold: KioskMenuItem;
  fields: WrittenField[];
}

const PRICE = ['unitPrice', 'priceLabel', 'displayPrice', 'unit'];
const PICTURE = ['imageUri', 'imageSource', 'imageDisclosure', 'imageReviewStatus'];
/** What is only true of each other. */
const TOGETHER = [PRICE, PICTURE];

const groupOf = (name: string): readonly string[] => TOGETHER.find((fields) => fields.includes(name)) ?? [name];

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

const hiddenById = ({ hiddenItems = [] }: KioskReview) =>
  hiddenItems.map((hidden) => ({ ...hidden, id: hidden.item.id }));

const isOwnPhoto = ({ imageUri, imageDisclosure }: KioskMenuItem) => Boolean(imageUri) && !imageDisclosure;

/** A picture that only stands in for a photo gives way to the photo that the dish has got elsewhere meanwhile. */
function withPhotoOf(newer: KioskMenuItem, here: KioskMenuItem, known: KioskMenuItem): KioskMenuItem {
  const isNews = isOwnPhoto(newer) && newer.imageUri !== known.imageUri;
  return isNews && !isOwnPhoto(here) ? withFieldsOf(here, newer, (name) => PICTURE.includes(name)) : here;
}

const dishesOf = (review: KioskReview): KioskMenuItem[] =>
  uniqueBy([...review.editableMenuItems, ...hiddenById(review).map(({ item }) => item)], ({ id }) => id);

/** A menu that two tabs have changed: each item, hidden or not, as the tab left it that changed it. */
export function joinReviews(here: KioskReview, known: KioskReview, newer: KioskReview): KioskReview {
  const [ours, before, news] = [here, known, newer].map(dishesOf) as [
    KioskMenuItem[],
    KioskMenuItem[],
    KioskMenuItem[],
  ];
  const withPhotos = ours.map((item) => {
    const [old, other] = [before, news].map((items) => items.find(({ id }) => id === item.id));
    return old && other ? withPhotoOf(other, item, old) : item;
  });
  // One tab may have hidden what the other one has written of.
  const written = new Map(joinItems(withPhotos, before, news, TOGETHER).map((item) => [item.id, item]));
  const asLeft = (item: KioskMenuItem) => written.get(item.id) ?? item;
  const shown = joinItems(here.editableMenuItems, known.editableMenuItems, newer.editableMenuItems);
  // Added in both tabs, it is one dish.
  const isTwice = (item: KioskMenuItem, place: number) =>
    !before.some(({ id }) => id === item.id) &&
    shown.slice(0, place).some((other) => isSameDish(other, item) && other.unitPrice === item.unitPrice);
  const hidden = joinItems(hiddenById(here), hiddenById(known), hiddenById(newer));
  return {
    ...joinFields(here, known, newer),
    editableMenuItems: shown.map(asLeft).filter((item, place) => !isTwice(item, place)),
    hiddenItems: hidden.map(({ id, ...other }) => ({ ...other, item: asLeft(other.item) })),
  };
}

type Numbered = (item: KioskMenuItem) => string;

/** Which of the items each dish of the kiosk is: by its number there, or else by its name. */
function pair(sold: readonly KioskMenuItem[], items: readonly KioskMenuItem[], numberOf: Numbered) {
  const numbers = new Set(sold.map(({ id }) => id));
  const left = items.filter((item) => !numbers.has(numberOf(item)));
  const pairs = new Map<KioskMenuItem, KioskMenuItem>();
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
function compare(review: KioskReview, kioskJson: Row | null) {
  const { editableMenuItems, hiddenItems = [], sentItems = [] } = review;
  const isKiosks = review.kioskJson !== null;
  // What was read from a photo counts its dishes as it likes.
  const numberOf: Numbered = ({ menuId, id }) => menuId || (isKiosks ? id : '');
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
  const isSent = (dish: KioskMenuItem) =>
    sentItems.some((item) => isSameDish(item, dish) && item.unitPrice === dish.unitPrice);
  const isKnown = (dish: KioskMenuItem) => !soldThen || before.has(dish) || isSent(dish);
  return { isKiosks, sold, shown, hidden, bases, baseOf, before, isKnown };
}

const isSaid = (value: unknown): boolean =>
  value !== undefined && value !== null && value !== '' && !(Array.isArray(value) && value.length === 0);

/** A dish from outside, such as a photo's, gives the kiosk's its price, and else only what that lacks. */
function takeUp(item: KioskMenuItem, sold: KioskMenuItem): KioskMenuItem {
  const isSolds = (name: string) => {
    if (COUNTS.includes(name)) return true;
    if (PRICE.includes(name)) return item.unitPrice === null;
    return groupOf(name).some((field) => isSaid(sold[field as keyof KioskMenuItem]));
  };
  const extra = (item.extra || sold.extra) && { extra: { ...item.extra, ...sold.extra } };
  return { ...withFieldsOf(item, sold, isSolds), id: item.id, ...extra };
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
  const known = new Map([...shown].map(([dish, item]) => [item, dish]));
  const begin = (item: KioskMenuItem) => {
    const dish = known.get(item) ?? findDish(former, item);
    return dish ? takeUp(item, dish) : item;
  };
  return { ...review, editableMenuItems: review.editableMenuItems.map(begin), soldThen: sold };
}

/** What the kiosk sold before a menu from outside began, which says nothing of it. */
export function othersOf(review: KioskReview, kioskJson: Row | null): KioskMenuItem[] {
  const { isKiosks, sold, shown, hidden, isKnown } = compare(review, kioskJson);
  return isKiosks ? [] : sold.filter((dish) => !shown.has(dish) && !hidden.has(dish) && isKnown(dish));
}

/** As the kiosk's dishes are read, so that nothing differs but what was changed. */
const asRead = (item: KioskMenuItem): KioskMenuItem => ({
  ...readKioskItem({ ...item }, 0, true),
  ...{ id: item.id, unitPrice: item.unitPrice },
});

/** The kiosk fills a missing short description with the long one, which nobody has written there. */
const asWritten = (item: KioskMenuItem, known: KioskMenuItem): KioskMenuItem =>
  !known.description && item.description === item.detailDescription ? { ...item, description: '' } : item;

const isIn = (fields: readonly WrittenField[]) => (name: string) =>
  fields.some((field) => groupOf(field).includes(name));

/** One dish as both have left it, and the fields in which only its owner can say what counts. */
function joinDish(
  own: KioskMenuItem,
  sold: KioskMenuItem,
  { origin, price, sent }: { origin?: KioskMenuItem; price: number | null; sent: readonly KioskMenuItem[] },
) {
  const base = origin ?? { ...sold, unitPrice: price };
  const there = asWritten(sold, base);
  const isSame = (name: WrittenField, one: KioskMenuItem, other: KioskMenuItem) => isSameData(one[name], other[name]);
  const sentWith = (name: WrittenField) => sent.filter((item) => name in item);
  // What its owner has sent is no change from elsewhere, though its answer may have got lost. A photo has got another
  // address on its way.
  const hasArrived = (name: WrittenField) =>
    sentWith(name).some((item) => (name === 'imageUri' ? TEXTS : [name]).every((field) => isSame(field, item, sold)));
  const known = withFieldsOf(base, there, isIn(WRITTEN.filter(hasArrived)));
  const here = asWritten(origin ? withPhotoOf(sold, asRead(own), known) : takeUp(asRead(own), sold), base);
  const isDisputed = (name: WrittenField) => {
    if (isSame(name, here, there) || isSame(name, here, known)) return false;
    if (name === 'imageUri' && !(isOwnPhoto(here) && isOwnPhoto(there))) return false;
    // It may have arrived and been changed back since.
    const isUnsure = !hasArrived(name) && sentWith(name).some((item) => !isSame(name, item, base));
    return isUnsure || !isSame(name, known, there);
  };
  const joined = withFieldsOf(joinFields(here, known, there, TOGETHER), sold, (name) => COUNTS.includes(name));
  const description = joined.description || joined.detailDescription;
  const number = own.id !== sold.id && { menuId: menuIdOf(sold) };
  return { item: { ...joined, description, id: own.id, ...number }, known, fields: WRITTEN.filter(isDisputed) };
}

/** What the kiosk has given up and the menu still holds, so that it is known again when it comes back. */
function offSale(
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

/**
 * The menu with what has become of its kiosk meanwhile. What was changed here counts, and all else is as the kiosk has it.
 * What this menu has never known stays; what was taken off the kiosk elsewhere waits among the hidden dishes. Where both
 * have written one field, this menu keeps its own until `settle` says which counts.
 */
export function joinKiosk(review: KioskReview, kioskJson: Row | null): { review: KioskReview; disputes: Dispute[] } {
  const { editableMenuItems, hiddenItems = [], sentItems = [] } = review;
  const { isKiosks, sold, shown, hidden, bases, baseOf, before, isKnown } = compare(review, kioskJson);
  const disputes: Dispute[] = [];
  const hiddenAs = (own: KioskMenuItem) => hiddenItems.find(({ item }) => item === own);
  /** What was hidden, and is sold again elsewhere, hasn't changed here as far as anybody knows. */
  const returned = (own: KioskMenuItem, dish: KioskMenuItem) =>
    shown.has(dish) || isKnown(dish) ? undefined : asRead(own);
  const join = (own: KioskMenuItem, dish: KioskMenuItem) =>
    joinDish(own, dish, {
      origin: baseOf(own) ?? returned(own, dish),
      price: before.get(dish)?.unitPrice ?? null,
      sent: sentItems.filter((item) => item.id === own.id || isSameDish(item, dish)),
    });

  const ids = new Set([...editableMenuItems, ...hiddenItems.map(({ item }) => item)].map(({ id }) => id));
  const asNews = (dish: KioskMenuItem): KioskMenuItem =>
    ids.has(dish.id) ? { ...dish, id: `kiosk-${dish.id}`, menuId: menuIdOf(dish) } : dish;
  const items: KioskMenuItem[] = [];
  const stillHidden: HiddenItem[] = [];
  /** In a field that is disputed the two haven't agreed. */
  const agreed = sold.map((dish) => {
    const own = shown.get(dish) ?? hidden.get(dish);
    if (!own) {
      if (!isKiosks || !isKnown(dish)) items.push(asNews(dish));
      return dish;
    }
    const { item, known, fields } = join(own, dish);
    if (!shown.has(dish) && isKnown(dish)) {
      stillHidden.push({ place: 0, ...hiddenAs(own), item });
    } else {
      items.push(item);
      if (fields.length > 0) disputes.push({ mine: item, sold: dish, fields });
    }
    return withFieldsOf(dish, known, isIn(fields));
  });

  const gone: HiddenItem[] = [];
  // Nobody hides a whole menu dish by dish while another one is sold.
  const isOther = sold.length > 0 && before.size === 0 && (bases ?? []).length > 1;
  let next = 0;
  for (const [place, item] of editableMenuItems.entries()) {
    const there = items.findIndex(({ id }) => id === item.id);
    const base = baseOf(item);
    // Customers find their menu in the order that they know.
    const follows = isKiosks && (next > 0 || gone.length === 0);
    if (there >= 0) next = there + 1;
    else if (base && !base.isOff) {
      const isReplaced =
        isOther || hiddenItems.some((hidden) => hidden.isReplaced && menuIdOf(hidden.item) === menuIdOf(item));
      gone.push({ item, place, ...(isReplaced && { isReplaced }) });
    } else items.splice(follows ? next++ : items.length, 0, item);
  }
  // What has arrived is known from here on: sold like that once more, it would be a change from elsewhere.
  const hasArrived = (item: KioskMenuItem) =>
    sold.some((dish) => TEXTS.every((name) => !(name in item) || isSameData(item[name], dish[name])));
  const paired = new Set(hidden.values());
  const waiting = hiddenItems.filter(({ item }) => !paired.has(item));
  const joined: KioskReview = {
    ...review,
    editableMenuItems: items,
    hiddenItems: uniqueBy([...gone, ...waiting, ...stillHidden], ({ item }) => menuIdOf(item)),
    approvedIds: joinRepresentatives(review, kioskJson, items),
    ...(review.sentItems && { sentItems: sentItems.filter((item) => !hasArrived(item)) }),
    ...(isKiosks && { kioskJson }),
  };
  const off = offSale(joined, bases, agreed);
  return { review: { ...joined, soldThen: [...agreed, ...off] }, disputes };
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
  const isNews = now && ((former !== now && former === own) || isLost);
  const next = now ?? items[0]?.id ?? '';
  return [...new Set(isNews ? [now, ...approvedIds] : own ? approvedIds : [...approvedIds, next])];
}

/** The menu once its owner has said what counts of the disputed fields: what they have written here, or the kiosk's. */
export function settle(review: KioskReview, disputes: readonly Dispute[], takesSold: boolean): KioskReview {
  const taken = (item: KioskMenuItem, { sold, fields }: Dispute) => withFieldsOf(item, sold, isIn(fields));
  const soldThen = basesOf(review)?.map((dish) => {
    const dispute = disputes.find(({ sold }) => sold.id === dish.id);
    return dispute ? taken(dish, dispute) : dish;
  });
  const editableMenuItems = review.editableMenuItems.map((item) => {
    const dispute = takesSold && disputes.find(({ mine }) => mine.id === item.id);
    return dispute ? taken(item, dispute) : item;
  });
  // Their owner has seen what arrived of them.
  const isOpen = (item: KioskMenuItem) =>
    !disputes.some(({ mine, sold }) => item.id === mine.id || isSameDish(item, sold));
  const sentItems = review.sentItems?.filter(isOpen);
  return { ...review, editableMenuItems, ...(soldThen && { soldThen }), ...(sentItems && { sentItems }) };
}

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

/** The dishes that the kiosk doesn't sell like this yet, as far as the menu knows. */
function changedIn(review: KioskReview): KioskMenuItem[] {
  const { baseOf } = compare(review, null);
  return review.editableMenuItems.filter((item) => {
    const base = baseOf(item);
    return !base || base.isOff || !isSameData(ownedOf(base), ownedOf(item));
  });
}

/** Whether the shop's own menu holds what its kiosk doesn't sell yet, or lacks what that does. */
export const isAhead = (review: KioskReview): boolean =>
  changedIn(review).length > 0 ||
  (basesOf(review) ?? []).filter(({ isOff }) => !isOff).length > review.editableMenuItems.length;

/** Notes what is about to be sent, beside what was before: nobody knows which of it has arrived. */
export function withSent(review: KioskReview): KioskReview {
  const sent = changedIn(review).map((item) => {
    const { id, name, unitPrice, introLine, description, detailDescription, features, tags } = asRead(item);
    const texts = { introLine, description: description || detailDescription, detailDescription, features, tags };
    return { id, name, unitPrice, ...texts, ...(isOwnPhoto(item) && { imageUri: withoutBytes(item).imageUri }) };
  });
  return { ...review, sentItems: uniqueBy([...sent, ...(review.sentItems ?? [])], canonicalText) };
}

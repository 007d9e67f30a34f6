import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { isSameData } from '@/core/values/canonicalText';
import { joinFields, withFieldsOf } from '@/core/values/joinChanges';
import { isSameDish } from '@/menu/findDish';
import type { SoldDish } from './kioskReview';
import { COUNTS, readKioskItem } from './readKioskItem';

export const TEXTS = [
  'name',
  'unitPrice',
  'introLine',
  'description',
  'detailDescription',
  'features',
  'tags',
] as const;
/** What an owner gives a dish, and is asked about where it was given something else elsewhere. */
const WRITTEN = [...TEXTS, 'imageUri', 'isOff'] as const;
export type WrittenField = (typeof WRITTEN)[number];

/** A dish that was changed here and on the kiosk. */
export interface Dispute {
  mine: SoldDish;
  sold: SoldDish;
  fields: WrittenField[];
}

const PRICE = ['unitPrice', 'priceLabel', 'displayPrice', 'unit'];
const PICTURE = ['imageUri', 'imageSource', 'imageDisclosure', 'imageReviewStatus'];
/** Taken over singly, a price would get the label of another one, and a drawn picture would pass for a photo. */
export const TOGETHER = [PRICE, PICTURE];

const groupOf = (name: string): readonly string[] => TOGETHER.find((fields) => fields.includes(name)) ?? [name];

export const isIn = (fields: readonly WrittenField[]) => (name: string) =>
  fields.some((field) => groupOf(field).includes(name));

export const isOwnPhoto = ({ imageUri, imageDisclosure }: KioskMenuItem) => Boolean(imageUri) && !imageDisclosure;

/** A picture that only stands in for a photo gives way to the photo that the dish has got elsewhere meanwhile. */
export function withPhotoOf(newer: KioskMenuItem, here: KioskMenuItem, known: KioskMenuItem): KioskMenuItem {
  const isNews = isOwnPhoto(newer) && newer.imageUri !== known.imageUri;
  return isNews && !isOwnPhoto(here) ? withFieldsOf(here, newer, (name) => PICTURE.includes(name)) : here;
}

/** As the kiosk's dishes are read, so that nothing differs but what was changed. */
export const asRead = (item: KioskMenuItem): KioskMenuItem => ({
  ...readKioskItem({ ...item }, 0, true),
  ...{ id: item.id, unitPrice: item.unitPrice },
});

const isCount = (name: string) => COUNTS.includes(name);

const isSaid = (value: unknown): boolean =>
  value !== undefined && value !== null && value !== '' && !(Array.isArray(value) && value.length === 0);

/** A dish from outside, such as a photo's, gives the kiosk's its price, and else only what that lacks. */
export function fillFromKiosk(item: KioskMenuItem, sold: KioskMenuItem): KioskMenuItem {
  const isSolds = (name: string) => {
    if (isCount(name)) return true;
    if (PRICE.includes(name)) return item.unitPrice === null;
    return groupOf(name).some((field) => isSaid(sold[field as keyof KioskMenuItem]));
  };
  const extra = (item.extra || sold.extra) && { extra: { ...item.extra, ...sold.extra } };
  return { ...withFieldsOf(item, sold, isSolds), id: item.id, ...extra };
}

/** The kiosk fills a missing short description with the long one, which nobody has written there. */
const asWritten = (item: KioskMenuItem, known: KioskMenuItem): KioskMenuItem =>
  !known.description && item.description === item.detailDescription ? { ...item, description: '' } : item;

/**
 * One dish as both have left it, and the fields in which only its owner can say what counts. Whether it is sold at all is
 * a field like any other. Without an `origin` it is from outside, and at most the kiosk's `price` was known before.
 */
export function joinDish(
  own: SoldDish,
  sold: KioskMenuItem,
  { origin, price, sent }: { origin?: SoldDish; price: number | null; sent: readonly SoldDish[] },
) {
  const base: SoldDish = origin ?? { ...sold, unitPrice: price };
  const there: SoldDish = asWritten(sold, base);
  const isSame = (name: WrittenField, one: SoldDish, other: SoldDish) => isSameData(one[name], other[name]);
  const sentWith = (name: WrittenField) => sent.filter((item) => name === 'isOff' || name in item);
  // What its owner has sent is no change from elsewhere, though its answer may have got lost. A photo has got another
  // address on its way.
  const hasArrived = (name: WrittenField) =>
    sentWith(name).some((item) => (name === 'imageUri' ? TEXTS : [name]).every((field) => isSame(field, item, sold)));
  const known = withFieldsOf(base, there, isIn(WRITTEN.filter(hasArrived)));
  const here: SoldDish = asWritten(
    origin ? withPhotoOf(sold, asRead(own), known) : fillFromKiosk(asRead(own), sold),
    base,
  );
  const isDisputed = (name: WrittenField) => {
    if (isSame(name, here, there) || isSame(name, here, known)) return false;
    if (name === 'imageUri' && !(isOwnPhoto(here) && isOwnPhoto(there))) return false;
    // It may have arrived and been changed back since.
    const isUnsure = !hasArrived(name) && sentWith(name).some((item) => !isSame(name, item, base));
    return isUnsure || !isSame(name, known, there);
  };
  const both: SoldDish = withFieldsOf(joinFields(here, known, there, TOGETHER), sold, isCount);
  const description = both.description || both.detailDescription;
  const joined = { ...both, description, id: own.id, menuId: menuIdOf(sold) };
  return { joined, known, fields: WRITTEN.filter(isDisputed) };
}

/** Whether a menu that was sent has brought the kiosk this dish. */
export const isSentAs = (sent: readonly SoldDish[], dish: KioskMenuItem): boolean =>
  sent.some((item) => !item.isOff && isSameDish(item, dish) && item.unitPrice === dish.unitPrice);

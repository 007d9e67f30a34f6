import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { isSameData } from '@/core/values/canonicalText';
import { flagOf, numberOf, type Row, readEach, readList, readRows, readText, textOf } from '@/core/values/read';
import { isUnnamed, readMenuRow } from '@/menu/menuName';
import { readItemPrice } from '@/menu/menuPrice';
import { isConfirmedKiosk } from '@/menu/miniHome';

/** Older names of the same fields, under which a value from before would come back. */
const OTHER_NAMES = ['price', 'displayName', 'image', 'imageUrl', 'photo', 'menuFeature', 'menuDescription', 'title'];

const FLAGS = [
  ...['storeEnabled', 'pickupEnabled', 'deliveryEnabled', 'reserveEnabled'],
  ...['deliveryRequestEnabled', 'pickupLabelAsTakeout', 'isRepresentative'],
];

/**
 * A row of a menu as a server, an assistant or a text brings it. `isConfirmed`: its owner has seen the prices.
 */
export function readKioskItem(row: Row, place: number, isConfirmed = false): KioskMenuItem {
  const others = Object.fromEntries(Object.entries(row).filter(([name]) => !OTHER_NAMES.includes(name)));
  const text = (...names: string[]) => readText(row, ...names);
  const name = textOf(readMenuRow(row, place).name);
  return {
    ...others,
    ...readEach(others, FLAGS, flagOf),
    ...readEach(others, ['qtyAvailable', 'participationLimit'], numberOf),
    id: text('menuId', 'id') || `menu-${place + 1}`,
    name: isUnnamed(name) ? '' : name,
    unitPrice: readItemPrice(row, isConfirmed),
    introLine: text('introLine', 'menuFeature'),
    description: text('description'),
    detailDescription: text('detailDescription', 'menuDescription'),
    features: readList(row, 'features').map(textOf).filter(Boolean),
    tags: readList(row, 'tags').map(textOf).filter(Boolean),
    imageUri: text('imageUri', 'imageUrl', 'image', 'photo') || null,
  };
}

/** The rows of a kiosk's menu, whichever of its names the server gives the list. */
export const readKioskRows = (kiosk: Row | null): Row[] =>
  ['items', 'menuItems', 'menus'].map((name) => readRows(kiosk, name)).find(({ length }) => length > 0) ?? [];

/** The menu of a shop's kiosk. */
export function readKioskItems(kiosk: Row | null): KioskMenuItem[] {
  const isConfirmed = isConfirmedKiosk(kiosk);
  return readKioskRows(kiosk).map((row, place) => readKioskItem(row, place, isConfirmed));
}

/** Where a kiosk says how many there are of an item: it counts with every sale, and nobody else does. */
export const COUNTS = ['qtyAvailable', 'stock', 'meta'];

const countsOf = (row: Row | undefined) => Object.fromEntries(COUNTS.map((name) => [name, row?.[name]]));

/** Whether two states of a kiosk sell the same, however much of it is left. */
export function isSameBoard(one: Row | null, other: Row | null): boolean {
  const uncounted = (kiosk: Row | null) => readKioskItems(kiosk).map((item) => ({ ...item, ...countsOf(undefined) }));
  return isSameData(uncounted(one), uncounted(other));
}

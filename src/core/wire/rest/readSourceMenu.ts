import { wonOf } from '@/core/values/money';
import { flagOf, isRow, numberOf, type Row, textOf } from '@/core/values/read';
import type { KioskSourceMenu } from './kioskSource';

const TEXTS = ['priceLabel', 'priceText', 'description', 'summary', 'imageUrl', 'imageKey', 'productUrl', 'status'];
const FLAGS = ['priceUnitConfirmed', 'isPriceTyped', 'imageVerified', 'imageReviewRequired', 'requiresNameReview'];

/** As it was written, blanks included: a board is compared with what was sent of it. */
const writtenText = (value: unknown): string => (typeof value === 'string' ? value : textOf(value));

const inEach = (row: Row, names: string[], read: (value: unknown) => unknown) =>
  Object.fromEntries(names.flatMap((name) => (row[name] == null ? [] : [[name, read(row[name])]])));

/** Null for what is no menu: it lacks its id or its name. A price that says no amount isn't known. */
function readSourceMenu(row: unknown): KioskSourceMenu | null {
  if (!isRow(row) || !textOf(row.id) || row.name == null) return null;
  return {
    ...row,
    ...inEach(row, TEXTS, writtenText),
    ...inEach(row, FLAGS, flagOf),
    ...inEach(row, ['price'], (price) => numberOf(price) ?? wonOf(price)),
    id: writtenText(row.id),
    name: writtenText(row.name),
  };
}

/** The menus of an order board; null where any of them is none. */
export function readSourceMenus(list: unknown): KioskSourceMenu[] | null {
  const menus = Array.isArray(list) ? list.map(readSourceMenu) : [null];
  return menus.every((menu) => menu !== null) ? menus : null;
}

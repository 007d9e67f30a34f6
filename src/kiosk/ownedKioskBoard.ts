import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { firstPresent, isRow, type Row, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { getCanonicalMenuId } from '@/menu/menuName';
import { readKioskItems, readKioskRows } from './readKioskItem';

/** The kiosk of a shop as its server keeps it, for the member who owns it. */
export interface OwnedKioskBoard {
  ownerId: string;
  /** Of the server's draft that holds the board. */
  draftId: string | number | null;
  /** Goes back as the expected one when the board is changed. */
  version: number | null;
  kioskId: string;
  items: KioskMenuItem[];
  representativeMenuId: string;
  confirmationStatus: string;
  advertiserInfo: Row | null;
  businessName: string;
  phone: string;
  address: string;
}

/** An item's id on the server, before the one that its list gave it. */
const kioskMenuKey = (item: unknown): string => getCanonicalMenuId(item) ?? '';

/** Board and answers name the representative menu by its id, or bring the menu itself. */
const keyOf = (wanted: unknown): string => (isRow(wanted) ? kioskMenuKey(wanted) : textOf(wanted));

/** The id of the menu that stands for the shop; empty where none does. */
export const readRepresentativeId = (kiosk: Row | null): string =>
  keyOf(firstPresent(kiosk, 'representativeMenuId', 'representative_menu_id', 'hero_item'));

export const readKioskId = (kiosk: Row | null): string => readText(kiosk, 'kioskId', 'kiosk_id', 'id');

export function readOwnedKioskBoard(kiosk: Row): OwnedKioskBoard {
  const draftId = firstPresent(kiosk, 'draftId');
  const rows = readKioskRows(kiosk);
  return {
    ownerId: readText(kiosk, 'ownerId'),
    draftId: typeof draftId === 'number' ? draftId : textOf(draftId) || null,
    version: readNumber(kiosk, 'version'),
    kioskId: readKioskId(kiosk),
    // No id is made up here: the server has to know each menu by its own.
    items: readKioskItems(kiosk).map((item, place) => ({ ...item, id: kioskMenuKey(rows[place]) })),
    representativeMenuId: readRepresentativeId(kiosk),
    confirmationStatus: readText(kiosk, 'confirmationStatus'),
    advertiserInfo: readRecord(kiosk, 'advertiserInfo'),
    businessName: readText(kiosk, 'businessName'),
    phone: readText(kiosk, 'phone'),
    address: readText(kiosk, 'address', 'adress'),
  };
}

/** The one menu that is meant; null where none is, or several could be. */
export function findKioskRepresentative<Item extends object>(items: readonly Item[], wanted: unknown): Item | null {
  const key = keyOf(wanted);
  const [item, another] = key ? items.filter((one) => kioskMenuKey(one) === key) : [];
  return item && !another ? item : null;
}

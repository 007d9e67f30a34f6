import type { MemberId } from '@/core/records/member';
import {
  firstPresent,
  isRow,
  type Row,
  readList,
  readNumber,
  readRecord,
  readRows,
  readText,
  textOf,
} from '@/core/values/read';
import { isUnnamed, readMenuRow } from './menuName';
import { OWNERS_PRICE, readItemPrice, readMenuPrice } from './menuPrice';

const CALL_TO_ACTION = {
  food: 'order',
  cafe: 'order',
  retail: 'order',
  beauty: 'reserve',
  education: 'reserve',
  lodging: 'reserve',
  repair: 'inquiry',
  etc: 'inquiry',
} as const;

export type MiniHomeCategory = keyof typeof CALL_TO_ACTION;

export interface MiniHomeMenuItem {
  id: string;
  name: string;
  unit: string;
  /** Whole won; 0 for what the shop gives away, null when it isn't known. */
  unitPrice: number | null;
  /** Says of a price of 0 that the owner means it. */
  priceSource?: string;
  /** As `readStock` says it. */
  qtyAvailable: number | null;
  imageUri: string | null;
  /** What the picture is if it's no photo of the item, and how customers are told. */
  imageSource?: string;
  imageDisclosure?: string;
  /** What the shop says of it, if anything. */
  description?: string;
  /** What stood on the photo where the name couldn't be read. */
  rawOcrName?: string;
  /** What else its merchant has written, by the names of the page's fields. */
  extra: Row;
}

/** A dish as it was on the page, and as the kiosk sold it. */
export interface OffSaleItem {
  own: MiniHomeMenuItem;
  sold: MiniHomeMenuItem;
}

/** A shop on one page, as drafts, screens and the server hand it around. */
export interface MiniHomePayload {
  id: string;
  kioskId: string;
  ownerId: MemberId | null;
  /** Milliseconds. */
  createdAt: number;
  expiresAt: number;
  businessName: string;
  address: string;
  phone: string;
  /** Which of these three, and of its homepage, its merchant has written themselves; the others say what was known. */
  ownTexts: string[];
  categoryKey: MiniHomeCategory;
  /** Empty while its owner leaves it to the name and the menu. */
  confirmedIndustryKey: string;
  statusTags: string[];
  ctaType: string;
  menuItems: MiniHomeMenuItem[];
  /** What the shop's kiosk sold when the page took its menu from there; null for the page of another menu. */
  soldThen: MiniHomeMenuItem[] | null;
  /** What the kiosk has given up since, where the page says otherwise of it: sold again, it is as its merchant wrote it. */
  offSale: OffSaleItem[];
  representativeMenuId: string | null;
  confirmationStatus: string | null;
  advertiserInfo: Row | null;
  eventAddEngine: Row | null;
}

/** What the kiosk shows of a menu item. */
export type KioskMenu = Pick<MiniHomeMenuItem, 'id' | 'name' | 'unitPrice'> &
  Partial<Pick<MiniHomeMenuItem, 'imageUri' | 'imageSource' | 'imageDisclosure'>>;

export const MAX_MENU_ITEMS = 30;

/** How many there are of an item; 0 once it is sold out, null where they aren't counted. */
export const readStock = (row: Row): number | null =>
  readMenuPrice(firstPresent(row, 'qtyAvailable', 'stock') ?? readRecord(row, 'meta')?.stock);

/** `isConfirmed`: as `readItemPrice` takes it. */
export function readMenuItem(item: unknown, place = 0, isConfirmed = false): MiniHomeMenuItem {
  const row = readMenuRow(item, place);
  const name = textOf(row.name);
  const meta = readRecord(row, 'meta');
  const description = readText(row, 'description', 'summary');
  const imageSource = readText(row, 'imageSource');
  const imageDisclosure = readText(row, 'imageDisclosure');
  const origin = readText(row, 'origin');
  const rawOcrName = isUnnamed(name) && readText(row, 'rawOcrName');
  const unitPrice = readItemPrice(row, isConfirmed);
  return {
    id: textOf(row.id),
    name,
    unit: readText(row, 'unit') || readText(meta, 'unit') || '개',
    unitPrice,
    ...(unitPrice === 0 && { priceSource: OWNERS_PRICE }),
    qtyAvailable: readStock(row),
    imageUri: readText(row, 'imageUri', 'imageUrl', 'image', 'photo') || null,
    ...(imageSource && { imageSource }),
    ...(imageDisclosure && { imageDisclosure }),
    ...(description && { description }),
    ...(rawOcrName && { rawOcrName }),
    // The kiosk has a field of its own for it.
    extra: { ...(origin && { origin }), ...readRecord(row, 'extra') },
  };
}

/** The trade that its owner has named, as their shop's kiosk or page says it; empty where they haven't. */
export const readConfirmedIndustry = (shop: unknown): string =>
  readText(shop, 'confirmedIndustryKey') || readText(readRecord(shop, 'advertiserInfo'), 'confirmedIndustryKey');

/** Whether its owner has confirmed the menu of a kiosk. */
export const isConfirmedKiosk = (kiosk: object | null): boolean =>
  ['confirmed', 'advertiser_confirmed'].includes(readText(kiosk, 'confirmationStatus', 'confirmation_status'));

const isCategory = (key: string): key is MiniHomeCategory => Object.hasOwn(CALL_TO_ACTION, key);

const newId = () => `mini-${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`;

/** Reads any of the forms that a mini homepage comes in. */
export function normalizeMiniHomePayload(input: unknown): MiniHomePayload {
  const category = readText(input, 'categoryKey', 'category').toLowerCase();
  const categoryKey = isCategory(category) ? category : 'food';
  const isConfirmed = isRow(input) && isConfirmedKiosk(input);
  const itemsIn = (...names: string[]) =>
    readList(input, ...names)
      .slice(0, MAX_MENU_ITEMS)
      .map((item, place) => readMenuItem(item, place, isConfirmed));
  return {
    id: readText(input, 'id') || newId(),
    kioskId: readText(input, 'kioskId', 'kiosk_id', 'id'),
    ownerId: readText(input, 'ownerId', 'userId') || null,
    createdAt: readNumber(input, 'createdAt') || Date.now(),
    expiresAt: readNumber(input, 'expiresAt') || new Date().setHours(23, 59, 59, 999),
    businessName: readText(input, 'businessName'),
    address: readText(input, 'address', 'adress'),
    phone: readText(input, 'phone', 'phoneNumber', 'contact'),
    ownTexts: readList(input, 'ownTexts').map(textOf),
    categoryKey,
    confirmedIndustryKey: readConfirmedIndustry(input),
    statusTags: readList(input, 'statusTags', 'tags').map(textOf).filter(Boolean),
    ctaType: readText(input, 'ctaType') || CALL_TO_ACTION[categoryKey],
    menuItems: itemsIn('menuItems', 'items'),
    soldThen: isRow(input) && Array.isArray(input.soldThen) ? itemsIn('soldThen') : null,
    offSale: readRows(input, 'offSale').map(({ own, sold }) => ({ own: readMenuItem(own), sold: readMenuItem(sold) })),
    representativeMenuId: readText(input, 'representativeMenuId', 'representative_menu_id') || null,
    confirmationStatus: readText(input, 'confirmationStatus', 'confirmation_status') || null,
    advertiserInfo: readRecord(input, 'advertiserInfo') ?? readRecord(input, 'advertiser_info'),
    eventAddEngine: readRecord(input, 'eventAddEngine'),
  };
}

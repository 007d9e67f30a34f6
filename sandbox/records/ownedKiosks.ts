/*
 * Builds the kiosk that belongs to a member and lets single dishes be added to it. The kiosk is
 * put together from the database on every call: an approved menu comes first, a demonstration
 * shop's own menu is the fallback, and without either there is null. Shop details and the
 * confirmed record are laid over both kinds. Adding a dish starts from that same result, so the
 * list it saves holds the earlier dishes too.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { type Business, menusOf, shopOf } from '../town/businesses.ts';
import { advertiserOf, type ShopRecord } from './advertisers.ts';
import { type ApprovedItem, approvedMenu, keepMenu } from './approvedMenus.ts';
import { dayFromNow } from './events.ts';
import { kioskRecordsOf } from './kioskRecords.ts';

export const PHOTOS = 'uploads/made';
export const MADE_PHOTOS = 10;

export const photoUrl = (origin: string, number: number) => `${origin}/${PHOTOS}/${number}.png`;

/** What the kiosk tells of the shop, as its owner last wrote it. */
function shopInfoOf(db: DatabaseSync, memberId: number | undefined) {
  // A member without an advertiser row or stored shop falls back to '{}', so all four fields come
  // out undefined instead of the parse failing.
  const { name, adress, detailAdress, phone }: ShopRecord = JSON.parse(advertiserOf(db, memberId)?.shop ?? '{}');
  return { businessName: name, address: adress, detailAddress: detailAdress, phone };
}

type ShopInfo = ReturnType<typeof shopInfoOf>;

/** The event that the kiosk would run, by the steps of a registration. */
function proposedEvent({ category, menu: [hero] }: Business, { businessName, phone }: ShopInfo, origin: string) {
  // The first dish on the menu is a pair of name and price; an empty menu gives '' and 0. A hero
  // at 8000 is offered at 7200.
  const [productName = '', originPrice = 0] = hero ?? [];
  return {
    EventAdd1: { category: { tag: category }, eventKind: 'commerce' },
    EventAdd2: { title: `${productName} 10% 할인` },
    EventAdd3: { isExceptProduct: false, productName, originPrice, salePrice: originPrice * 0.9, salePercent: 10 },
    EventAdd4: { images: [photoUrl(origin, 0)] },
    EventAdd5: { startDate: dayFromNow(0), endDate: dayFromNow(30) },
    EventAdd8: { introduce: `${businessName}의 대표 메뉴 ${productName}, 한 달 동안 10% 할인합니다.` },
    EventAdd9: { phone, isInquirePhone: true, isInquireChat: true },
  };
}

/** The kiosk whose menu the member has approved. */
function approvedKiosk(db: DatabaseSync, memberId: number | undefined) {
  const menuItems = approvedMenu(db, memberId);
  if (!menuItems) return null;
  const advertiserInfo = shopInfoOf(db, memberId);
  const kiosk = { kioskId: `kiosk-${memberId}`, ownerId: memberId, ...advertiserInfo, menuItems, advertiserInfo };
  // The first flagged dish wins, otherwise the first in the list. An empty list still counts as a
  // kiosk, with an undefined representative.
  const representative = menuItems.find(({ isRepresentative }) => isRepresentative) ?? menuItems[0];
  return { ...kiosk, representativeMenuId: representative?.id };
}

/** The member's kiosk as it is now; the demonstration shops begin with one. Null without any. */
export function kioskOf(db: DatabaseSync, memberId: number | undefined, origin: string) {
  const { confirmedIndustryKey }: ShopRecord = JSON.parse(advertiserOf(db, memberId)?.shop ?? '{}');
  const [record] = kioskRecordsOf(db, memberId).filter(({ status }) => status === 'confirmed');
  // Without a confirmed record, draftId and version are undefined, yet the status is set all the
  // same.
  const kept = {
    ...{ draftId: record?.draftId, version: record?.version, confirmationStatus: 'advertiser_confirmed' },
    confirmedIndustryKey,
  };
  const approved = approvedKiosk(db, memberId);
  // Returning here keeps the built-in menu and its proposed event out of a kiosk whose menu was
  // approved.
  if (approved) return { ...approved, ...kept };
  const shop = shopOf(memberId);
  if (!shop) return null;
  const { ownerId } = shop;
  const menuItems = menusOf(shop).map((menu) => ({ ...menu, menuId: menu.id, unitPrice: menu.price }));
  const advertiserInfo = shopInfoOf(db, memberId);
  return {
    ...{ kioskId: `kiosk-${ownerId}`, ownerId, ...advertiserInfo, menuItems, advertiserInfo },
    ...{ ...kept, representativeMenuId: 'menu-1', eventAddEngine: proposedEvent(shop, advertiserInfo, origin) },
  };
}

type Dish = Pick<ApprovedItem, 'name' | 'price' | 'description' | 'imageUri'>;

const MOST_DISHES = 30;

/** Everything that the kiosk sells already stays as it is, and a full one takes nothing more. */
export function addToKiosk(db: DatabaseSync, memberId: number, dish: Dish, origin: string): void {
  const kiosk = kioskOf(db, memberId, origin);
  // With 29 dishes one more fits; at 30, or without a kiosk, the call ends silently.
  if (!kiosk || kiosk.menuItems.length >= MOST_DISHES) return;
  const id = randomUUID();
  const usual = { imageUri: null, description: '', storeEnabled: true, pickupEnabled: true };
  // The new id follows the spread, so nothing in the dish can override it.
  const items = [...kiosk.menuItems, { ...dish, id, menuId: id, unitPrice: dish.price }];
  // Defaults go first, so they fill only the keys that an item lacks.
  keepMenu(
    db,
    memberId,
    items.map((item) => ({ ...usual, ...item })),
  );
}

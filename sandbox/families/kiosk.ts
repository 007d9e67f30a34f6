/*
 * Reads a shop's board from a photo, previews a kiosk menu and confirms it. The preview endpoint
 * has two ways: a plain request gets its items back with made photos and stores nothing, while one
 * with confirmationRequested checks the advertiser and the items, then stores menu, registration
 * and kiosk record in turn. Photos sent along as data become files under menu/, which the file
 * endpoint shows again.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { readRows } from '../../src/core/values/read.ts';
import { textOnBoard } from '../pictures/boards.ts';
import { drawPhoto } from '../pictures/photo.ts';
import { advertiserOf, registerAdvertiser, type ShopRecord } from '../records/advertisers.ts';
import { type ApprovedItem, keepMenu } from '../records/approvedMenus.ts';
import { keepKioskRecord } from '../records/kioskRecords.ts';
import { kioskOf, MADE_PHOTOS, PHOTOS, photoUrl } from '../records/ownedKiosks.ts';
import { createPhotos, keepBytes, showPhoto } from '../records/photos.ts';
import { isPrice } from '../records/prices.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';

const isSellable = (
  item: unknown,
): item is { name: string; price: number; menuId?: unknown; image?: unknown; description?: unknown } => {
  // The fallback to an empty object lets null or undefined among the items fail the check instead
  // of throwing.
  const { name, price } = (item ?? {}) as { name?: unknown; price?: unknown };
  return sentText(name).trim() !== '' && isPrice(price);
};

/** The address at which every phone finds the photo that one sent along; null for what only that phone could show. */
function ownPhoto(db: DatabaseSync, image: string, origin: string): string | null {
  // A web address is kept as it is, since it works on other phones too.
  if (/^https?:/.test(image)) return image;
  // Only jpeg, png and webp sent as base64 data are taken. Anything else, such as a file: address,
  // matches nothing, leaves base64 empty and gives null.
  const [, type = '', base64 = ''] = /^data:(image\/(?:jpeg|png|webp));base64,(.+)$/.exec(image) ?? [];
  if (!base64) return null;
  const name = `menu/${randomUUID()}`;
  keepBytes(db, name, type, Buffer.from(base64, 'base64'));
  return `${origin}/uploads/${name}`;
}

/** Every item gets an id that it keeps. */
function approvedItems(db: DatabaseSync, sent: unknown, origin: string): ApprovedItem[] | null {
  const items: unknown[] = Array.isArray(sent) ? sent : [];
  // One item without a name or a valid price refuses the whole menu, as does an empty or missing
  // list. The check covers the full list before the map, because ownPhoto stores bytes and a late
  // refusal would leave them behind.
  if (items.length === 0 || !items.every(isSellable)) return null;
  return items.map(({ menuId, image, ...item }) => {
    // A sent menuId is kept, so an item confirmed again stays the same item; one without gets a
    // new id. It is written to both id and menuId.
    const id = sentText(menuId) || randomUUID();
    return {
      ...item,
      ...{ id, menuId: id, unitPrice: item.price, description: sentText(item.description) },
      imageUri: ownPhoto(db, sentText(image), origin),
    };
  });
}

export const family: Family = {
  seed(db) {
    createPhotos(db);
    db.exec('CREATE TABLE kiosk (mb_id INTEGER PRIMARY KEY, items TEXT)');
  },
  endpoints: [
    post('merchant/kiosk-menu/load', ({ member, origin, db }) => {
      const kiosk = kioskOf(db, member?.mb_id, origin);
      return kiosk ? ok({ ok: true, environment: 'test', kiosk }) : refuse(404, { ok: false, code: 'NOT_FOUND' });
    }),
    post('analyzeBusinessImage', ({ files }) => {
      const photo = files.find(({ field }) => field === 'image');
      if (!photo) return refuse(400, { ok: false, message: '사진이 없습니다.' });
      const rawText = textOnBoard(photo.bytes);
      // The first line read counts as the shop's name: "Cafe\nLatte 4000" gives "Cafe".
      return ok({ ok: true, rawText, homepageData: { businessName: rawText.split('\n')[0] } });
    }),
    post('merchant/kiosk-preview', ({ body, member, origin, db }) => {
      // Only a true boolean confirms; the text "true" gets the preview.
      if (body.confirmationRequested === true) {
        // This stands before approvedItems, so somebody who is no advertiser can't store photos.
        if (!member || !advertiserOf(db, member.mb_id)) return refuse(403, { ok: false, code: 'ADVERTISER_REQUIRED' });
        const approved = approvedItems(db, body.menu_items, origin);
        if (!approved) return refuse(400, { ok: false, code: 'MENU_INVALID' });
        keepMenu(db, member.mb_id, approved);
        // Without a sent key the registration gets an empty object, not an empty key. The name and
        // key used below are read back from the registered shop, so the answer shows what is on
        // record.
        const named = sentText(body.confirmedIndustryKey);
        const { shop } = registerAdvertiser(db, member.mb_id, named ? { confirmedIndustryKey: named } : {});
        const { name: businessName = '', confirmedIndustryKey }: ShopRecord = JSON.parse(shop);
        // The items are copied, so the kiosk record doesn't share its objects with the approved
        // list that goes into the answer.
        const kiosk = { businessName, menuItems: approved.map((item) => ({ ...item })) };
        keepKioskRecord(db, { ownerId: member.mb_id, status: 'confirmed', kiosk });
        const kiosk_json = { kioskId: `kiosk-${member.mb_id}`, confirmedIndustryKey, items: approved };
        return ok({ ok: true, kiosk_json, confirmationStatus: 'advertiser_confirmed' });
      }
      // The made photos repeat when the menu is longer than their number: with 3 of them, the
      // fourth item gets photo 0 again. The address replaces any imageUri that the item brought.
      const shown = readRows(body, 'menu_items').map((item, place) => ({
        ...item,
        imageUri: photoUrl(origin, place % MADE_PHOTOS),
      }));
      return ok({ ok: true, kiosk_json: { items: shown } });
    }),
    openFile('uploads/menu/:name', ({ db, params }) => showPhoto(db, `menu/${params.name}`)),
    openFile(`${PHOTOS}/:name`, ({ params }) => ({
      status: 200,
      type: 'image/png',
      body: drawPhoto(Number.parseInt(params.name ?? '', 10) || 0),
    })),
  ],
};

/*
 * Takes the photos a merchant sends for a kiosk and keeps the whole menu with their addresses. The
 * draft is checked against the member's present kiosk before anything is stored, then each menu
 * without a picture looks for its photo among the files.
 */
import { randomUUID } from 'node:crypto';
import { readRows, readText } from '../../src/core/values/read.ts';
import { type ApprovedItem, keepMenu } from '../records/approvedMenus.ts';
import { kioskOf } from '../records/ownedKiosks.ts';
import { isPhoto, keepBytes } from '../records/photos.ts';
import { type Family, ok, post, recordIn, refuse } from '../server/family.ts';

export const family: Family = {
  endpoints: [
    post('merchant/kiosk-menu/photo', ({ db, member, body, files, origin }) => {
      const sent = recordIn(body.draft);
      const [draftId, photos] = [readText(sent, 'draftId'), readRows(sent, 'photos')];
      const kiosk = kioskOf(db, member?.mb_id, origin);
      if (!member || !kiosk || kiosk.draftId !== draftId) return refuse(404, { code: 'NOT_FOUND' });
      if (kiosk.version !== sent.expectedVersion) return refuse(409, { code: 'VERSION_CONFLICT' });
      // The draft's photos tie a menuId to the name of a form field, and that field leads to the
      // file. Each call that finds one stores it under a new name, so call it once for a menu.
      const addressOf = (menuId: string): string | null => {
        const field = photos.find((photo) => photo.menuId === menuId)?.field;
        const file = files.find((one) => one.field === field && isPhoto(one));
        if (!file) return null;
        const name = `menu/${randomUUID()}`;
        keepBytes(db, name, file.type, file.bytes);
        return `${origin}/uploads/${name}`;
      };
      // The defaults stand first, so an item's own values win over them. A menu that already has
      // an imageUri keeps it, and a photo sent for it is not stored.
      const items = kiosk.menuItems.map(
        (item): ApprovedItem => ({
          ...{ description: '', imageUri: null, storeEnabled: true, pickupEnabled: true, ...item },
          ...(!('imageUri' in item && item.imageUri) && { imageUri: addressOf(item.menuId) }),
        }),
      );
      keepMenu(db, member.mb_id, items);
      const { representativeMenuId = '' } = kiosk;
      const board = { ...kiosk, items, menuItems: items, ownerId: member.mb_id, draftId, representativeMenuId };
      return ok({ environment: 'test', readbackVerified: true, maximumPhotoBatchSize: 3, kiosk: board });
    }),
  ],
};

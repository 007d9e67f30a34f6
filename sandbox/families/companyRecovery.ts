/*
 * Gives an advertiser back the menu behind one of their own running events. The menu comes from
 * the owner's kiosk if there is one, and otherwise from the firm's ready-made board; both are
 * answered in the same shape, with the dishes under `items`.
 */
import { ownEvent } from '../records/events.ts';
import { kioskOf } from '../records/ownedKiosks.ts';
import { type Family, ok, post, refuse } from '../server/family.ts';
import { firmBoard } from '../town/computerFirm.ts';

export const family: Family = {
  endpoints: [
    post('merchant/kiosk-menu/recover-approved', (request) => {
      const event = ownEvent(request, request.body.eventId);
      if (event?.state !== 'run') return refuse(404, { message: '승인된 이벤트가 아닙니다.' });
      const shown = { environment: 'test', readbackVerified: true, maximumPhotoBatchSize: 3 } as const;
      // An event with a `communityType` never looks for a kiosk and goes straight to the board.
      const kiosk = event.communityType ? null : kioskOf(request.db, event.ownerId, request.origin);
      if (kiosk) {
        // The defaults fill only fields that are undefined.
        const { menuItems: items, ownerId = event.ownerId, draftId = '', representativeMenuId = '' } = kiosk;
        return ok({ ...shown, kiosk: { ...kiosk, items, ownerId, draftId, representativeMenuId } });
      }
      const { menus: items, ...board } = firmBoard(event.ownerId);
      return ok({ ...shown, kiosk: { ...board, items, recoveryEventId: event.rmId } });
    }),
  ],
};

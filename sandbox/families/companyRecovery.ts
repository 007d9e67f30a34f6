import { ownEvent } from '../events.ts';
import { type Family, ok, post, refuse } from '../family.ts';
import { firmBoard } from '../town/computerFirm.ts';

export const family: Family = {
  endpoints: [
    post('merchant/kiosk-menu/recover-approved', (request) => {
      const event = ownEvent(request, request.body.eventId);
      if (event?.state !== 'run') return refuse(404, { message: '승인된 이벤트가 아닙니다.' });
      const { menus: items, ...board } = firmBoard(event.ownerId);
      return ok({
        environment: 'test',
        readbackVerified: true,
        kiosk: { ...board, items, recoveryEventId: event.rmId },
      });
    }),
  ],
};

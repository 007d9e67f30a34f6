/*
 * Chooses between menus in the route params, those of a saved review and those of the owned kiosk,
 * passing each through `readApprovedMenus` so that their counts can be compared.
 */
import { useAnswer } from '@/core/loading';
import { type ApprovedMenus, readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { loadPwaKioskReviewSession } from '@/kiosk/kioskReview';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** The menus that the registration brought, or else those that the phone or the kiosk holds. Null while they load. */
export function useApprovedMenus(params: EventAddRouteParams): ApprovedMenus | null {
  const brought = readApprovedMenus(params);
  const { analysisRunKey = '' } = params;
  const [stored] = useAnswer(
    brought.menus.length > 0 ? null : `menus ${analysisRunKey}`,
    async () => {
      // The two loads run side by side, and if either rejects, so does the whole answer.
      const [review, kiosk] = await Promise.all([loadPwaKioskReviewSession(analysisRunKey), loadOwnedKioskMenu()]);
      const menus = review?.editableMenuItems ?? [];
      const [reviewed, own] = [readApprovedMenus({ ...params, menus }), readApprovedMenus(kiosk)];
      // The kiosk's menus win only with more entries; at 5 against 5 the reviewed ones stay.
      return own.menus.length > reviewed.menus.length ? own : reviewed;
    },
    ({ menus }) => menus.length > 0,
  );
  return brought.menus.length > 0 ? brought : (stored ?? null);
}

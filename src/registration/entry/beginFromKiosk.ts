import { findShop } from '@/advertiser/profile/findShop';
import { messageOf } from '@/core/values/messageOf';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { proposeShop } from '@/eventForm/prefill/loadShopDetails';
import { writeEventAddParams } from '@/eventForm/routeParams';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { persistOwnedEventDraftNow } from '../drafts/ownedDraft';
import { beginRegistration } from '../funnel/beginRegistration';

/**
 * A registration that was under way stays as a draft: it is another event. The new one is kept at once, or a reload of
 * its first step would begin with whatever else the shop sells.
 */
export async function beginFromKiosk(fillForm: () => void, params: RegistrationStart): Promise<RegistrationStart> {
  const shop = await findShop().catch((error) => console.warn('[LOAD_ADVERTISER_INFO]', messageOf(error)));
  beginRegistration(() => {
    if (shop) proposeShop(shop);
    fillForm();
    noteMenuTexts();
  });
  writeEventAddParams(params);
  await persistOwnedEventDraftNow(params, 'from_kiosk').catch((error) =>
    console.warn('[EVENT_DRAFT]', messageOf(error)),
  );
  return params;
}

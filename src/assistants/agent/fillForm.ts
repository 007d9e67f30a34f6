import { whileOpen } from '@/core/http/session';
import { isAddressInTown } from '@/core/text/koreanAddress';
import { messageOf } from '@/core/values/messageOf';
import { resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { loadOwnDraft, persistOwnedEventDraftNow } from '@/registration/drafts/ownedDraft';
import { readForm, writeForm } from '@/registration/form/formFields';
import { readEventAddParams } from '@/registration/funnel/routeParams';
import { syncCampaignContext } from './campaign';
import { type Capture, isEmptyCapture } from './capture';
import { keepShop } from './keepShop';

/** Members find a shop by its point on the map. */
async function locate(adress: string): Promise<void> {
  const place = await whileOpen(resolveAddressToCoordinateNaver(adress));
  if (!place.ok || readForm().adress !== adress) return;
  writeForm({ coordinate: { latitude: place.latitude, longitude: place.longitude } });
}

/** Writes down what a sentence has said, for the registration and for the server; false where it said nothing. */
export function fillForm(capture: Capture): boolean {
  if (isEmptyCapture(capture)) return false;
  const { form, context } = capture;
  writeForm(form);
  void keepShop(form);
  if (form.adress && isAddressInTown(form.adress)) void locate(form.adress);
  if (Object.keys(context).length > 0) void syncCampaignContext(context);
  return true;
}

/**
 * The advertiser finds it again however they go on. Who registers it at once has it in the form: it is saved only where
 * they are going to be asked about another draft, which would take its place.
 */
export async function keepFilledForm(isRegistering: boolean): Promise<void> {
  try {
    if (isRegistering && !(await whileOpen(loadOwnDraft()))) return;
    const flow = readForm().draftId ? readEventAddParams() : {};
    await persistOwnedEventDraftNow(flow, 'next_EventAdd1');
  } catch (error) {
    console.warn('[EVENT_DRAFT]', messageOf(error));
  }
}

import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { whileOpen } from '@/core/http/session';
import { isInOneTown } from '@/core/text/koreanAddress';
import { messageOf } from '@/core/values/messageOf';
import type { AgentCampaignContext } from '@/core/wire/rest/advertiserAgent';
import { readForm, writeForm } from '@/eventForm/formFields';
import { writeSaidOffer } from '@/eventForm/offer/writeOffer';
import { readEventAddParams } from '@/eventForm/routeParams';
import { pointOfAddress } from '@/location/geocoding';
import { keepOwnDraft, persistOwnedEventDraftNow, putDraftAside } from '@/registration/drafts/ownedDraft';
import { syncCampaignContext } from './campaign';
import type { Capture } from './capture';
import { keepShop } from './keepShop';
import { isAgentsRegistration } from './ownRegistration';

/** Members find a shop by its point on the map. */
async function locate(adress: string): Promise<void> {
  const coordinate = await whileOpen(pointOfAddress(adress));
  if (coordinate && readForm().adress === adress) writeForm({ coordinate });
}

/** What the server is told of an offer once it stands in the form. */
function offerNow(): AgentCampaignContext {
  const { productName, originPrice, salePercent, salePrice } = readForm();
  return { event: { productName, originPrice, salePercent, salePrice } };
}

/**
 * Writes down what a sentence has said, for the registration and for the server. Answers why an offer can't be, as a
 * sentence to the advertiser.
 */
export function fillForm({ form, context, offer }: Capture): string {
  const refusal = offer ? writeSaidOffer(offer) : '';
  if (offer && !refusal) void syncCampaignContext(offerNow());
  writeForm(form);
  void keepShop(form);
  if (form.adress && isInOneTown(form.adress)) void locate(form.adress);
  if (Object.keys(context).length > 0) void syncCampaignContext(context);
  return refusal;
}

/** The advertiser finds it again however they go on. */
export async function keepFilledForm(): Promise<void> {
  try {
    const flow = readForm().draftId ? readEventAddParams() : {};
    if (!isAgentsRegistration()) await persistOwnedEventDraftNow(flow, 'next_EventAdd1');
    else if (readAtom(isAdvertiserState) === true) await keepOwnDraft(flow, 'next_EventAdd1');
    // An advertiser without a shop registers that first, with its menu, and is offered the event afterwards.
    else await putDraftAside(flow);
  } catch (error) {
    console.warn('[EVENT_DRAFT]', messageOf(error));
  }
}

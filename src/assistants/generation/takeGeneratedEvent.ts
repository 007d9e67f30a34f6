import { findShop } from '@/advertiser/profile/findShop';
import { REGION_COMMUNICATION_FAB_ENTRY_PARAMS } from '@/community/region/registerNews';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { messageOf } from '@/core/values/messageOf';
import type { CommunityTypeId } from '@/eventForm/communityTypes';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { ensureBenefitFive, proposeForm, type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { isNewProduct, priceOf } from '@/eventForm/offer/offerOf';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { noteNothingSold } from '@/eventForm/offer/soldInNews';
import { noteNewProduct, writeOffer } from '@/eventForm/offer/writeOffer';
import { HYBRID_EVENT_MODE } from '@/eventForm/prefill/hybridDraft';
import { proposeShop } from '@/eventForm/prefill/loadShopDetails';
import { chooseReward } from '@/eventForm/rewardType';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { beginRegistration } from '@/registration/funnel/beginRegistration';
import { prefillStepOne } from '@/registration/steps/reach/stepOnePrefill';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { isForMarket, type SettledEvent } from './settleOffer';

interface Chosen {
  event: SettledEvent;
  communityType?: CommunityTypeId;
  photo: EventImageEntry | null;
  /** Its advertiser was asked about their idea already. */
  isForNoCandidate: boolean;
}

export interface TakenEvent extends Chosen {
  /** As it was filled in, before anybody corrected it. */
  form: RegistrationForm;
}

/**
 * What has no price, be it the kiosk's or its advertiser's own, goes out as they name it, with its discount among the
 * benefits. Answers what the registration has to carry along for that.
 */
function fillEvent({ event, communityType, photo, isForNoCandidate }: Chosen): EventAddRouteParams {
  const { offer, productName, originPrice, salePercent, salePrice, ...texts } = event;
  const isSold = writeOffer(offer) === '' && isForMarket(offer);
  const isNamed = !isSold && !event.isExceptProduct;
  const price = isNamed ? priceOf(offer) : '';
  writeForm({
    ...texts,
    ...fieldsOfKind(isSold ? 'menu' : 'general'),
    benefit: ensureBenefitFive([price, ...event.benefit].filter(Boolean)),
    images: photo ? [photo] : [],
    isForNoCandidate,
    ...(communityType && { communityType }),
  });
  const isNew = isSold && isNewProduct(offer);
  if (isNew) noteNewProduct();
  if (isNamed) {
    // It brings customers to the shop all the same, and its advertiser has read how it will be shown.
    writeForm(chooseReward('visit', readForm()));
    noteNothingSold(readForm().title);
  }
  // They say nothing of another dish, which may still be chosen.
  if ('dish' in offer.about && isSold) noteMenuTexts();
  if (communityType) return REGION_COMMUNICATION_FAB_ENTRY_PARAMS;
  const subject = productName || event.name;
  return isNamed || isNew ? { hybridDraft: { ownerConfirmed: { mode: HYBRID_EVENT_MODE.MANUAL, subject } } } : {};
}

/**
 * Makes the generated event the registration under way. With `former` it goes on with that one: what was corrected there
 * stays as long as it is the same event.
 */
export async function takeGeneratedEvent(chosen: Chosen, former: TakenEvent | null): Promise<TakenEvent> {
  const { event, photo } = chosen;
  const isAlike = former?.event === event;
  if (former && former.form.draftId === readForm().draftId && isAlike && former.photo === photo) return former;

  const shop = await findShop().catch((error) => console.warn('[LOAD_ADVERTISER_INFO]', messageOf(error)));
  let carried: EventAddRouteParams = {};
  const fill = () => {
    if (shop) proposeShop(shop);
    carried = fillEvent(chosen);
    // Whoever has a shop tells news as that, unless they say otherwise.
    if (shop && chosen.communityType) writeForm({ newsTeller: 'shop' });
    const { businessName } = readForm();
    proposeForm({ host: businessName, organizer: businessName });
  };
  const form = beginRegistration(fill, former && { form: former.form, isAlike });
  writeEventAddParams({ registrationKind: 'shop', myId: readAtom(idState), source: 'ai_event_generate', ...carried });
  // What the event leaves open isn't to be filled with the texts and the price of the shop's first menu.
  await prefillStepOne({ restoredEventDraft: true });
  return { ...chosen, form };
}

import { findShop } from '@/advertiser/profile/findShop';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { messageOf } from '@/core/values/messageOf';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { ensureBenefitFive, proposeForm, type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { writePreparedOffer } from '@/eventForm/offer/preparedOffer';
import { HYBRID_EVENT_MODE } from '@/eventForm/prefill/hybridDraft';
import { proposeShop } from '@/eventForm/prefill/loadShopDetails';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { beginRegistration } from '@/registration/funnel/beginRegistration';
import { prefillStepOne } from '@/registration/steps/reach/stepOnePrefill';
import { type GeneratedEvent, pricesOf } from './mapAIResultToEventStore';
import { soldMenuOf } from './settleOffer';

interface Chosen {
  event: GeneratedEvent;
  photo: EventImageEntry | null;
}

export interface TakenEvent extends Chosen {
  /** As it was filled in, before anybody corrected it. */
  form: RegistrationForm;
}

/**
 * An application names a product only where the kiosk sells it. Anything else goes out as its advertiser names it, with
 * its price among the benefits. Answers what the registration has to carry along for that.
 */
function fillOffer({ event }: Chosen, menu: MiniHomeMenuItem | undefined) {
  if (event.isExceptProduct || (menu && chooseKioskMenu(menu) === '')) return {};
  const benefit = ensureBenefitFive([pricesOf(event), ...event.benefit].filter(Boolean));
  writeForm({ ...fieldsOfKind('general'), benefit });
  const subject = event.productName || event.name;
  return { hybridDraft: { ownerConfirmed: { mode: HYBRID_EVENT_MODE.MANUAL, subject } } };
}

/**
 * Makes the generated event the registration under way. With `former` it goes on with that one: what was corrected there
 * stays as long as it is the same event.
 */
export async function takeGeneratedEvent(chosen: Chosen, former: TakenEvent | null): Promise<TakenEvent> {
  const { event, photo } = chosen;
  const isAlike = former?.event === event;
  if (former && former.form.draftId === readForm().draftId && isAlike && former.photo === photo) return former;

  const [shop, kiosk] = await Promise.all([
    findShop().catch((error) => console.warn('[LOAD_ADVERTISER_INFO]', messageOf(error))),
    loadOwnedKioskMenu(),
  ]);
  const menu = soldMenuOf(readApprovedMenus(kiosk).menus, event);
  let carried = {};
  const fill = () => {
    if (shop) proposeShop(shop);
    const { productName, originPrice, salePercent, salePrice, ...texts } = event;
    writePreparedOffer({ productName, originPrice, salePercent, salePrice });
    writeForm({ ...texts, ...fieldsOfKind(event.isExceptProduct ? 'general' : 'menu'), images: photo ? [photo] : [] });
    carried = fillOffer(chosen, menu);
    // They say nothing of another dish, which may still be chosen.
    if (readForm().canonicalSubject) noteMenuTexts();
    const { businessName } = readForm();
    proposeForm({ host: businessName, organizer: businessName });
  };
  const form = beginRegistration(fill, former && { form: former.form, isAlike });
  writeEventAddParams({ registrationKind: 'shop', myId: readAtom(idState), source: 'ai_event_generate', ...carried });
  // What the event leaves open isn't to be filled with the texts and the price of the shop's first menu.
  await prefillStepOne({ restoredEventDraft: true });
  return { ...chosen, form };
}

import { loadAdvertiserProfile, saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { type Row, readRecord, readText } from '@/core/values/read';
import { writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { followOffer, noteBroughtTexts, recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { getStepHistory } from '@/eventForm/flowContext';
import { proposeForm, type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { noteMenuPictures, picturesOfMenu } from '@/eventForm/media/menuPicture';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { findEventMenu, proposeMenu, readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { notePriceOfKiosk } from '@/eventForm/offer/chooseKioskMenu';
import { fieldsOfKind, isAboutAnyDish, offerKindOf } from '@/eventForm/offer/offerSubject';
import { isSoldOnKiosk, writeDiscount } from '@/eventForm/offer/writeOffer';
import { localEventDay, suggestEventPeriod } from '@/eventForm/period/eventDays';
import { applyHybridEventDraftToAtoms, formOfEngine, inquiriesBy } from '@/eventForm/prefill/applyEventAddEngine';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { noteProposedDiscount } from '@/eventForm/title/proposedDiscount';
import { buildApprovedMenuEventTitle } from '@/eventForm/title/titleRules';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { noteRestoredEvent, prefillStepOne } from '../reach/stepOnePrefill';

const LAST_STEP = 'EventAdd9';
const PROPOSED_DAYS = 31;

/** The menu that the form names already or, before it does, the one that stands for the shop. */
function menuOf(kiosk: Row): MiniHomeMenuItem | null {
  const { menus, representative } = readApprovedMenus(kiosk);
  const named = findEventMenu(menus, readForm());
  if (named) return named;
  return representative && { ...representative, id: representative.id || readText(kiosk, 'representativeMenuId') };
}

const proposalOf = (kiosk: Row) => formOfEngine(readRecord(kiosk, 'eventAddEngine') ?? {});

/** The kiosk may have changed since its event was drafted: one about a dish that it sells no more is no proposal. */
function isStillSold(kiosk: Row): boolean {
  const { isExceptProduct, productName } = proposalOf(kiosk);
  const { menus } = readApprovedMenus(kiosk);
  if (isExceptProduct === true || !productName || menus.length === 0) return true;
  return menus.some((menu) => menu.name === productName && isSoldOnKiosk(menu));
}

/** What the kiosk shows of the menu that the event sells. News sell none, and nothing there shows what is new. */
function picturesFor(kiosk: Row, form: RegistrationForm): EventImageEntry[] {
  const menu = offerKindOf(form) === 'menu' && findEventMenu(readApprovedMenus(kiosk).menus, form);
  if (!menu) return [];
  if (menu.imageUri) return picturesOfMenu(menu);
  const { productName, images } = proposalOf(kiosk);
  return productName === menu.name ? images : [];
}

/**
 * Fills from the shop's kiosk what is missing in a draft that was opened right at the last step. An advertiser who came
 * through the steps has left it out on purpose. `isWanted` ends with the screen that asked.
 */
export async function completeFromKiosk(isWanted: () => boolean): Promise<void> {
  const { isExceptProduct, canonicalSubject, images, startDate, endDate } = readForm();
  const isComplete = (canonicalSubject || isExceptProduct) && images.length > 0 && startDate && endDate;
  if (isComplete || getStepHistory().some((step) => step !== LAST_STEP)) return;
  const owner = readAtom(idState);
  const kiosk = await loadOwnedKioskMenu();
  if (!kiosk || !isWanted() || readAtom(idState) !== owner) return;
  const form = readForm();
  if (form.isExceptProduct !== true && !isAboutAnyDish(form)) proposeMenu(menuOf(kiosk));
  const proposal = proposalOf(kiosk);
  proposeForm({ startDate: proposal.startDate, endDate: proposal.endDate });
  if (readForm().images.length > 0) return;
  writeForm({ images: picturesFor(kiosk, readForm()) });
  noteMenuPictures();
}

/** A month of ten percent off the menu that stands for the shop, for the neighbourhood to come by. */
function proposeMonth(kiosk: Row, menu: MiniHomeMenuItem): void {
  const { start, end } = suggestEventPeriod(localEventDay(), PROPOSED_DAYS);
  writeForm({
    ...fieldsOfKind('menu'),
    title: buildApprovedMenuEventTitle(menu.name),
    startDate: start,
    endDate: end,
    target: '지역 주민',
    method: '방문',
    ...inquiriesBy(readText(kiosk, 'phone')),
    images: picturesOfMenu(menu),
  });
  writeDiscount({ percent: 10 });
}

/** A phone that knows nothing of the shop yet learns it along with the event. */
async function keepShop(kiosk: Row, userId: MemberId): Promise<void> {
  const shop = readRecord(kiosk, 'advertiserInfo');
  if (!shop || (await loadAdvertiserProfile(userId))) return;
  const { advertiserId = shop.advertiserId, kioskId, representativeMenuId } = kiosk;
  const lastSource = 'server_owned_event_draft_restore';
  await saveAdvertiserProfile({ ...shop, advertiserId, kioskId, representativeMenuId, lastSource }, { userId });
}

const RESTORES = ['server_event_draft_restore', 'saved_event_draft'];

/**
 * Fills an empty registration with the event that the shop's kiosk holds or, where that was asked for, one about its
 * menu. False when nobody asked for either, or there is none.
 */
export async function startFromKiosk(params: EventAddRouteParams = {}): Promise<boolean> {
  const { restoredDraftSource, source = '', hybridMode } = params;
  const isRestore = restoredDraftSource === 'server' || RESTORES.includes(source);
  const isAboutMenu = hybridMode === 'kiosk';
  if (!isRestore && !isAboutMenu) return false;
  const owner = readAtom(idState);
  const [kiosk] = await Promise.all([params.kioskDraft ?? loadOwnedKioskMenu(), loadShopDetails()]);
  if (!kiosk || readAtom(idState) !== owner) return false;

  const menu = menuOf(kiosk);
  const isProposed = isRestore && isStillSold(kiosk) && applyHybridEventDraftToAtoms(kiosk);
  if (isProposed) {
    // A new price there doesn't take back the discount.
    notePriceOfKiosk();
    noteBroughtTexts();
    await keepShop(kiosk, owner);
  } else if (isAboutMenu && menu) proposeMonth(kiosk, menu);
  else return false;
  if (readForm().isExceptProduct !== true) proposeMenu(menuOf(kiosk));
  followOffer();
  proposeForm({ copywrite: writeFeatureCopy(readForm()) });
  noteMenuTexts();
  noteMenuPictures();
  noteBroughtTexts();
  recogniseOwnTexts();
  noteProposedDiscount();
  await prefillStepOne({ ...params, kioskDraft: kiosk });
  if (isProposed) noteRestoredEvent();
  return true;
}

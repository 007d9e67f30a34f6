import { wonText } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { locationShowRange } from '@/eventForm/categories';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { getAutofillLog, markAutofill, setRegistration } from '@/eventForm/flowContext';
import { type FormPart, proposeForm, type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { proposeMenu, readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { notePriceOfKiosk } from '@/eventForm/offer/chooseKioskMenu';
import { isAboutAnyDish } from '@/eventForm/offer/offerSubject';
import { confidenceLevel } from '@/eventForm/prefill/detectEventKind';
import { proposeHero, resolveEventCategoryFromMiniHome, textsOf } from '@/eventForm/prefill/fromMiniHome';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { isFromKiosk } from '@/eventForm/routeParams';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, normalizeMiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const STEP = 'EventAdd1';

/** The kind of event that photos of the shop's menu speak of; null where that is little more than a guess. */
export function kindFromPhotos({ eventKind, eventKindOcrConfidence: confidence = 0 }: EventAddRouteParams) {
  const kind = eventKind === 'community' || eventKind === 'commerce' ? eventKind : null;
  return kind && confidenceLevel(confidence) !== 'low' ? { kind, confidence } : null;
}

function formFromPhotos(params: EventAddRouteParams): FormPart {
  const eventKind = kindFromPhotos(params)?.kind;
  const { communityType } = params;
  return { ...(eventKind && { eventKind }), ...(eventKind === 'community' && communityType && { communityType }) };
}

export interface KioskProposal {
  /** The menu that the event was made about, if any, for the advertiser to read. */
  message: string;
  /** By its name. */
  menu: string;
}

const NOTHING: KioskProposal = { message: '', menu: '' };

/** The advertiser reads where the event came from, whenever the first step opens. */
function noteRestored({ name, unitPrice }: Pick<MiniHomeMenuItem, 'name' | 'unitPrice'>): KioskProposal {
  const price = unitPrice ? ` (${wonText(unitPrice)})` : '';
  const menu = withParticle(`대표 메뉴 「${name}」${price}`, '을/를');
  const message = `저장된 판매판 정보에서 ${menu} 복구했습니다.`;
  markAutofill(STEP, { ...getAutofillLog()[STEP], heroMenu: name, text: message });
  return { message, menu: name };
}

/** For a whole event that the kiosk has proposed. */
export function noteRestoredEvent(): void {
  const { productName: name, kioskConfirmedRegularPrice: unitPrice } = readForm();
  if (name) noteRestored({ name, unitPrice });
}

/**
 * Fills what the advertiser would otherwise copy from their kiosk. It happens once in a registration: what they empty
 * afterwards stays empty, and what they chose is never replaced.
 */
export async function prefillStepOne(params: EventAddRouteParams): Promise<KioskProposal> {
  const former = getAutofillLog()[STEP];
  if (former) return { message: former.text ?? '', menu: former.heroMenu ?? '' };
  markAutofill(STEP, { source: params.from });
  const own = getAutofillLog()[STEP];
  // Some ways lead here past the page that asks for the shop.
  void loadShopDetails();
  // A stored draft was filled in here once. What is empty in it was emptied by its advertiser.
  const isNew = !params.restoredEventDraft;
  const hasApprovedMenu = isFromKiosk(STEP, params);

  const kioskId = textOf(params.kiosk_id) || textOf(params.kioskId);
  proposeForm({ kioskId, kioskAdvertiserInfo: params.advertiser_info ?? null });
  // An event that began with a menu sells it, whatever else the photos speak of.
  if (isNew && readForm().isExceptProduct === '') writeForm(formFromPhotos(params));
  if (isNew && hasApprovedMenu) {
    const storeName = textOf(params.storeInfo?.businessName);
    proposeForm({ host: storeName, organizer: storeName });
    if (!isAboutAnyDish(readForm())) proposeMenu(readApprovedMenus(params).representative);
  }

  // What a neighbour tells is none of their shop's.
  if (readForm().newsTeller === 'neighbour') return NOTHING;
  const kiosk = params.kioskDraft === undefined ? await loadOwnedKioskMenu() : params.kioskDraft;
  // By now it may be another registration, or another member's.
  if (!kiosk || getAutofillLog()[STEP] !== own) return NOTHING;
  const board = normalizeMiniHomePayload(kiosk);
  const { businessName, address, menuItems } = board;
  const hero = menuItems[0] ?? null;
  setRegistration({ businessName, address, heroMenu: hero && { ...hero } });
  const isAboutMenu = isNew && readForm().eventKind === 'commerce';
  const isOfAnyDish = isAboutAnyDish(readForm());
  const takesHero = isAboutMenu && !isOfAnyDish && proposeHero(board);
  const filled = proposeForm({
    category: resolveEventCategoryFromMiniHome(board),
    locationShowRange: locationShowRange[0],
    kioskId: board.kioskId,
    kioskAdvertiserInfo: board.advertiserInfo,
    ...(isAboutMenu && textsOf(board)),
    // An approved menu gives the event its title at the next step.
    ...(hasApprovedMenu && { title: '' }),
    ...(isOfAnyDish && { copywrite: '' }),
  });
  noteMenuTexts(filled);
  if (takesHero && hero?.unitPrice) notePriceOfKiosk();
  return hero && takesHero ? noteRestored(hero) : NOTHING;
}

/** The advertiser may have chosen another menu since. */
export function tellMenu({ message, menu }: KioskProposal, { productName }: RegistrationForm): string {
  if (message === '' || productName === menu) return message;
  return productName && `${withParticle(`「${productName}」`, '을/를')} 이벤트 메뉴로 골랐어요.`;
}

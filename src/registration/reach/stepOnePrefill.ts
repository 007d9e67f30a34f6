import { firstLetters } from '@/core/text/letters';
import { wonText } from '@/core/values/money';
import { readText, textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import {
  type MiniHomeCategory,
  type MiniHomeMenuItem,
  type MiniHomePayload,
  normalizeMiniHomePayload,
} from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { categoryInfo, locationShowRange } from '../form/categories';
import { LONGEST_TITLE } from '../form/compactTitle';
import { confidenceLevel } from '../form/detectEventKind';
import { type ChosenRow, proposeForm, type RegistrationForm, readForm, resetForm, writeForm } from '../form/formFields';
import { loadShopDetails } from '../form/loadShopDetails';
import { getAutofillLog, markAutofill, setRegistration } from '../funnel/flowContext';
import { isFromKiosk } from '../funnel/routeParams';
import { proposeMenu, readApprovedMenus } from '../offer/approvedMenus';

const STEP = 'EventAdd1';
const LONGEST_COPY = 80;
const MENUS_NAMED = 6;

/** What an event of the shop is filed under, by what its kiosk sells. */
const CATEGORY_TAGS: Record<MiniHomeCategory, string> = {
  food: 'food',
  cafe: 'food',
  retail: 'fashion',
  beauty: 'fashion',
  lodging: 'leisure',
  education: 'etc',
  repair: 'life',
  etc: 'etc',
};

export const resolveEventCategoryFromMiniHome = (key: MiniHomeCategory): ChosenRow | '' =>
  categoryInfo.find(({ tag }) => tag === CATEGORY_TAGS[key]) ?? '';

const formatMenuIntroLine = ({ name, unitPrice }: MiniHomeMenuItem): string =>
  name && unitPrice > 0 ? `${name} ${wonText(unitPrice)}` : name;

/** What the menu of the kiosk says of an event that sells something from it. */
export function offerOf({ businessName, menuItems }: MiniHomePayload): Partial<RegistrationForm> {
  const [hero] = menuItems;
  const price = hero && hero.unitPrice > 0 ? String(hero.unitPrice) : '';
  const lines = menuItems.slice(0, MENUS_NAMED).map(formatMenuIntroLine).filter(Boolean);
  return {
    title: businessName && firstLetters(`${businessName} 이벤트`, LONGEST_TITLE),
    copywrite: firstLetters(lines[0] ?? '', LONGEST_COPY),
    introduce: lines.join(' · ') || businessName,
    productName: hero?.name ?? '',
    originPrice: price,
    salePrice: price,
  };
}

/** What photos of the shop's menu have told of the kind of event, unless it is little more than a guess. */
function kindFromPhotos(params: EventAddRouteParams): Partial<RegistrationForm> {
  const { eventKind, communityType, eventKindOcrConfidence = 0 } = params;
  if (confidenceLevel(eventKindOcrConfidence) === 'low') return {};
  if (eventKind === 'community') return { eventKind, ...(communityType && { communityType }) };
  return eventKind === 'commerce' ? { eventKind } : {};
}

export interface KioskProposal {
  /** The menu that the event was made about, if any, for the advertiser to read. */
  message: string;
  /** What was filled in. */
  filled: Partial<RegistrationForm>;
}

const NOTHING: KioskProposal = { message: '', filled: {} };

/**
 * Fills what the advertiser would otherwise copy from their kiosk. It happens once in a registration: what they empty
 * afterwards stays empty, and what they chose is never replaced.
 */
export async function prefillStepOne(params: EventAddRouteParams): Promise<KioskProposal> {
  if (getAutofillLog()[STEP]) return NOTHING;
  markAutofill(STEP, { source: params.from });
  const own = getAutofillLog()[STEP];
  // Not every way here has passed the shop's own page.
  void loadShopDetails();
  // The texts of a draft have been through this before: what it leaves empty was emptied.
  const isNew = !params.restoredEventDraft;
  const hasApprovedMenu = isFromKiosk(STEP, params);

  const kioskId = textOf(params.kiosk_id) || textOf(params.kioskId);
  proposeForm({ kioskId, kioskAdvertiserInfo: params.advertiser_info ?? null });
  if (isNew) writeForm(kindFromPhotos(params));
  if (isNew && hasApprovedMenu) {
    const storeName = readText(params.storeInfo, 'businessName');
    proposeForm({ host: storeName, organizer: storeName });
    proposeMenu(readApprovedMenus(params).representative);
  }

  const kiosk = params.kioskDraft ?? (await loadOwnedKioskMenu());
  // By now it may be another registration, or another member's.
  if (!kiosk || getAutofillLog()[STEP] !== own) return NOTHING;
  const board = normalizeMiniHomePayload(kiosk);
  const { businessName, address, menuItems } = board;
  const hero = menuItems[0] ?? null;
  setRegistration({ businessName, address, heroMenu: hero && { ...hero } });
  const filled = proposeForm({
    category: resolveEventCategoryFromMiniHome(board.categoryKey),
    locationShowRange: locationShowRange[0],
    kioskId: board.kioskId,
    kioskAdvertiserInfo: board.advertiserInfo,
    ...(isNew && readForm().eventKind === 'commerce' && offerOf(board)),
    // An approved menu gives the event its title at the next step.
    ...(hasApprovedMenu && { title: '' }),
  });
  if (!hero || !filled.productName) return { message: '', filled };
  const price = hero.unitPrice > 0 ? ` (${wonText(hero.unitPrice)})` : '';
  const menu = withParticle(`대표 메뉴 「${hero.name}」${price}`, '을/를');
  return { message: `저장된 판매판 정보에서 ${menu} 복구했습니다.`, filled };
}

/** The advertiser may have chosen another menu since, or none. */
export const restoredMenu = ({ message, filled }: KioskProposal, { productName }: RegistrationForm): string =>
  productName === filled.productName ? message : '';

/** A notice doesn't praise the menu. What the advertiser has written over stays. */
export function withdrawMenuTexts({ filled }: KioskProposal): void {
  const form = readForm();
  for (const name of ['copywrite', 'introduce'] as const) {
    if (filled[name] && form[name] === filled[name]) resetForm(name);
  }
}

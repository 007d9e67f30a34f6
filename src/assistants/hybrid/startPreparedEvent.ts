import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { nameRegistration } from '@/registration/drafts/ownedDraft';
import { applyHybridEventDraftToAtoms } from '@/registration/form/applyEventAddEngine';
import { categoryInfo } from '@/registration/form/categories';
import { proposeForm, readForm, writeForm } from '@/registration/form/formFields';
import { resolveEventCategoryFromMiniHome } from '@/registration/form/fromMiniHome';
import { HYBRID_EVENT_MODE } from '@/registration/form/hybridDraft';
import { loadShopDetails } from '@/registration/form/loadShopDetails';
import { endRegistration } from '@/registration/funnel/flowContext';
import { chooseKioskMenu } from '@/registration/offer/chooseKioskMenu';
import type { HybridEventDraft } from './hybridEventDraft';

interface Offered {
  kiosk: MiniHomePayload | null;
  menu: MiniHomeMenuItem | null;
}

/** By its price on the kiosk the registration knows the menu item again; what customers pay is the draft's. */
function takeKioskMenu(menu: MiniHomeMenuItem): void {
  const { salePrice, salePercent } = readForm();
  chooseKioskMenu(menu);
  writeForm({ salePrice, salePercent });
}

/** What the rules guess from a few words, the shop and the kind of event know better. */
function categoryOf({ mode }: HybridEventDraft, kiosk: MiniHomePayload | null) {
  if (mode === HYBRID_EVENT_MODE.GENERAL) return categoryInfo.find(({ tag }) => tag === 'etc');
  return kiosk ? resolveEventCategoryFromMiniHome(kiosk.categoryKey) : undefined;
}

/** The kinds of news that the registration and the lists know. */
const COMMUNITY_TYPES: Partial<Record<string, string>> = { 채용: 'hiring', 주거: 'property', 초대: 'meeting' };

/**
 * Makes the prepared event the registration under way, and answers the id of its draft: given back, the same
 * registration is filled anew. Another one that was under way stays as a draft.
 */
export async function startPreparedEvent(draft: HybridEventDraft, { kiosk, menu }: Offered, id = ''): Promise<string> {
  endRegistration();
  await loadShopDetails();
  applyHybridEventDraftToAtoms(draft);
  if (draft.mode === HYBRID_EVENT_MODE.KIOSK && menu) takeKioskMenu(menu);
  const category = categoryOf(draft, kiosk);
  if (category) writeForm({ category });
  const { mode, ownerConfirmed } = draft;
  if (mode === HYBRID_EVENT_MODE.GENERAL) {
    writeForm({ communityType: COMMUNITY_TYPES[ownerConfirmed.eventType] ?? 'notice' });
  }
  const { openHour = '', closeHour = '' } = draft.eventAddEngine.EventAdd6 ?? {};
  const { businessName } = readForm();
  proposeForm({ openHour, closeHour, host: businessName, organizer: businessName });
  writeForm({ isInquireChat: true, draftId: id, traceId: id });
  nameRegistration();
  return readForm().draftId;
}

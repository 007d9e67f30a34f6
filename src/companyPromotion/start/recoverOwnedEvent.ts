import { isShopOwner } from '@/advertiser/access/isOwnRecord';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { QZ_OWNED_SOURCE_DRAFT_ID } from '@/core/config/flags';
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { readRows, readText, textOf } from '@/core/values/read';
import { isComputerFirm } from '@/event/isComputerFirm';
import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { loadOwnDraft, type ResumableDraft } from '@/registration/drafts/ownedDraft';
import { restoreDraft } from '@/registration/drafts/resumeDraft';
import type { StepRoute } from '@/registration/parts/stepOrder';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { buildCompanyPromotionDraft, COMPANY_NEWS } from '../company/companyPromotionDraft';
import { COMPUTER_FIRM } from '../company/directTrade';
import { selectOwnedQzApprovedEvent, verifiedQzApprovedBoard } from './ownedQzEvent';

/** The firm's promotion, to be registered still. */
interface Promotion {
  title: string;
  introduction: string;
  params: EventAddRouteParams;
  /** What the member has made of it before. */
  begun: ResumableDraft | null;
}

/** Either the event that was approved, or what leads to one. */
type Recovered = { rmId: number } | Promotion;

/** Null where none of the member's events is an approved one of the firm. */
async function findApprovedEvent(myId: MemberId): Promise<string | null> {
  const reply = await callServer('loadMyEventList', { myId, tag: 'all' });
  try {
    return selectOwnedQzApprovedEvent(reply.is === 'done' ? reply.said : null, myId);
  } catch (error) {
    if (error instanceof Error && error.message === 'QZ_APPROVED_EVENT_NOT_FOUND') return null;
    throw error;
  }
}

const FIRM_PRODUCTS = 25;

/** There is one promotion of the firm, and so one draft of it. */
const PROMOTION_DRAFT_ID = 'owned_company_promotion';

/** Writes the promotion anew from the firm's own order board. */
async function rebuild(myId: MemberId): Promise<Promotion> {
  const board = await loadKioskSourceDraft(QZ_OWNED_SOURCE_DRAFT_ID, { ownerId: myId });
  const [domain, menuItems] = [readText(board, 'sourceDomain'), readRows(board, 'menus')];
  if (!isComputerFirm(domain) || menuItems.length !== FIRM_PRODUCTS) throw new Error('SOURCE_SCOPE_CHANGED');
  const draft = buildCompanyPromotionDraft({ companyName: COMPUTER_FIRM, domain, menuItems, ownerId: myId });
  const params: EventAddRouteParams = {
    ...draft.routeParams,
    myId,
    source: 'owned_qz_source_recovery',
    resumeEventAddParams: true,
    sourceDraftId: QZ_OWNED_SOURCE_DRAFT_ID,
    sourceDraftVersion: textOf(board.version),
  };
  return { ...draft, params, begun: await loadOwnDraft(PROMOTION_DRAFT_ID) };
}

/** Fills the form with the promotion and answers the step on which it goes on. */
export function startPromotion({
  title,
  introduction,
  params,
  begun,
}: Promotion): [route: StepRoute, params: EventAddRouteParams] {
  const { source, sourceDraftVersion } = params;
  if (begun) return restoreDraft(begun, { source, sourceDraftVersion });
  // The form may still hold another registration.
  endRegistration();
  writeForm({
    draftId: PROMOTION_DRAFT_ID,
    ...COMPANY_NEWS,
    title,
    introduce: introduction,
  });
  writeEventAddParams(params);
  return ['EventAdd3', params];
}

/** Finds what the computer firm's owner has registered, and changes nothing. Fails with a code. */
export async function recoverOwnedEvent(): Promise<Recovered> {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState)) throw new Error('LOGIN_REQUIRED');
  const standing = await callServer('isSignAdvertiser', { myId });
  if (!isShopOwner(standing, myId)) throw new Error('ADVERTISER_OWNER_UNVERIFIED');
  const eventId = await findApprovedEvent(myId);
  if (eventId === null) return rebuild(myId);
  const reply = await callServer('merchant/kiosk-menu/recover-approved', { myId, eventId });
  verifiedQzApprovedBoard(reply.is === 'done' ? reply.said : null, myId, eventId);
  return { rmId: Number(eventId) };
}

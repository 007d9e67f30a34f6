/*
 * Ends in one of two ways for the member who is logged in: the id of an event already approved, or
 * route params for a registration rebuilt from the firm's order board. The login check comes
 * first, then the advertiser check, then the search among the member's events, and the rebuild
 * runs only when that search gives null. Each step throws to stop the ones after it. The rebuild
 * also replaces what the shared registration form and its stored params hold.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { QZ_OWNED_SOURCE_DRAFT_ID } from '@/core/config/flags';
import type { APIfetch as Request } from '@/core/http/calls';
import { APIfetch } from '@/core/http/calls';
import type { MemberId } from '@/core/records/member';
import { readRecord, readRows, readText, textOf } from '@/core/values/read';
import { isComputerFirm } from '@/event/isComputerFirm';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { writeForm } from '../form/formFields';
import { endRegistration } from '../funnel/flowContext';
import { writeEventAddParams } from '../funnel/routeParams';
import { buildCompanyPromotionDraft } from './companyPromotionDraft';
import { COMPUTER_FIRM } from './directTrade';
import { selectOwnedQzApprovedEvent, verifiedQzApprovedBoard } from './ownedQzEvent';

/** Either the event that was approved, or a registration that begins with its third step. */
type Recovered = { rmId: number } | { params: EventAddRouteParams };

/**
 * The draft loader gets this same wrapper, so its calls carry the silent option too.
 */
const request: typeof Request = (path, body) => APIfetch(path, body, { silentNetworkAlert: true });

async function checkAdvertiser(myId: MemberId): Promise<void> {
  const { ok, data } = await request('isSignAdvertiser', { myId });
  const owner = textOf(readRecord(data, 'advertiserInfo')?.ownerId);
  // Only a literal true counts as registered; 1 or 'true' fails like a missing answer. Both ids go
  // through textOf first, so they are compared in one form.
  if (!ok || data?.advertiserRegistered !== true || owner !== textOf(myId)) {
    throw new Error('ADVERTISER_OWNER_UNVERIFIED');
  }
}

/** Null where none of the member's events is an approved one of the firm. */
async function findApprovedEvent(myId: MemberId): Promise<string | null> {
  const { ok, data } = await request('loadMyEventList', { myId, tag: 'all' });
  try {
    // A failed answer is handed over as null, so a list that came with it is not searched.
    return selectOwnedQzApprovedEvent(ok ? data?.myEventList : null, myId);
  } catch (error) {
    // The match is on the message text. If the selector's code is renamed, a member without an
    // approved event gets an error instead of a rebuild.
    if (error instanceof Error && error.message === 'QZ_APPROVED_EVENT_NOT_FOUND') return null;
    throw error;
  }
}

const FIRM_PRODUCTS = 25;

/** Writes the promotion anew from the firm's own order board. */
async function rebuild(myId: MemberId): Promise<EventAddRouteParams> {
  const board = await loadKioskSourceDraft(QZ_OWNED_SOURCE_DRAFT_ID, { ownerId: myId, request });
  const [domain, menuItems] = [readText(board, 'sourceDomain'), readRows(board, 'menus')];
  // The count must be exact: 24 or 26 dishes fail as surely as none. This stands before the old
  // registration is ended, so a board that fails here leaves the form as it was.
  if (!isComputerFirm(domain) || menuItems.length !== FIRM_PRODUCTS) throw new Error('SOURCE_SCOPE_CHANGED');
  const draft = buildCompanyPromotionDraft({ companyName: COMPUTER_FIRM, domain, menuItems, ownerId: myId });
  const params: EventAddRouteParams = {
    ...draft.routeParams,
    myId,
    source: 'owned_qz_source_recovery',
    resumeEventAddParams: true,
    sourceDraftId: QZ_OWNED_SOURCE_DRAFT_ID,
    sourceDraftVersion: textOf(board.version),
    sourceReadbackVerified: true,
    eventTextReconstructed: true,
  };
  // What another registration has left in the form is none of this one's.
  endRegistration();
  writeForm({
    eventKind: 'community',
    communityType: 'notice',
    title: draft.title,
    introduce: draft.introduction,
  });
  writeEventAddParams(params);
  return params;
}

/** Finds what the computer firm's owner has registered, without registering it twice. Fails with a code. */
export async function recoverOwnedEvent(): Promise<Recovered> {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState)) throw new Error('LOGIN_REQUIRED');
  await checkAdvertiser(myId);
  const eventId = await findApprovedEvent(myId);
  if (eventId === null) return { params: await rebuild(myId) };
  // The id is returned only once this check has finished without throwing; its own result isn't
  // used.
  verifiedQzApprovedBoard(await request('merchant/kiosk-menu/recover-approved', { myId, eventId }), myId, eventId);
  return { rmId: Number(eventId) };
}

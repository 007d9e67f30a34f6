import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { type Row, readRecord, readRows, readText } from '@/core/values/read';
import { isConfirmedKiosk, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { findOwnedReview } from '../kioskReview';
import { loadOwnedKioskMenuDraft, type OwnedKioskMenuDraft } from '../miniHome/loadOwnedKioskMenuDraft';
import { beginMiniHomeDraft } from '../miniHome/miniHomeDraft';
import { findWaitingChanges } from './waitingChanges';

/** The kiosk as its home shows it. */
export interface OwnedKiosk {
  isApproved: boolean;
  isDeferred: boolean;
  board: MiniHomePayload | null;
  source: OwnedKioskMenuDraft['source'];
  /** Which phone holds changes of the menu that its merchant hasn't saved. */
  waitingChanges: Awaited<ReturnType<typeof findWaitingChanges>>;
  /** This phone holds a menu that was read and that its merchant hasn't approved yet. */
  hasUnapprovedMenu: boolean;
}

const hasMenus = (board: MiniHomePayload | null): board is MiniHomePayload =>
  board !== null && board.menuItems.length > 0;

/** The menus with which a shop has just been registered, as the server would lay them out. */
async function boardOfSignup(registered: Row): Promise<MiniHomePayload | null> {
  const shop = readRecord(readRecord(registered, 'draft'), 'homepageData');
  const [businessName, menu_items] = [readText(shop, 'businessName'), readRows(shop, 'menuItems')];
  const known = normalizeMiniHomePayload({ ...shop, ...readRecord(registered, 'kiosk_json') });
  if (hasMenus(known) || menu_items.length === 0) return known;
  const body = { myId: readAtom(idState), store_name: businessName, menu_items, theme: 'default' } as const;
  const reply = await callServer('merchant/kiosk-preview', body, { timeoutMs: 20_000 });
  const kiosk = reply.is === 'done' ? reply.said.kiosk : null;
  return kiosk && normalizeMiniHomePayload({ ...shop, ...kiosk });
}

/** The board that the server has or, for a shop that was registered a moment ago, the one to begin with. */
async function findBoard(registered: Row | undefined, { draft, source }: OwnedKioskMenuDraft) {
  if (!registered || source === 'forbidden' || (source === 'server' && hasMenus(draft))) return draft;
  const board = await boardOfSignup(registered);
  if (!hasMenus(board)) return draft;
  // A reload knows nothing of the signup any more.
  await beginMiniHomeDraft(readAtom(idState), board);
  return board;
}

/** `registered`: what an assistant has found out about a shop that has just been registered. Never fails. */
export async function loadKioskHome(registered?: Row): Promise<OwnedKiosk> {
  const userId = readAtom(idState);
  const [profile, found, waitingChanges, unapproved] = await Promise.all([
    loadAdvertiserProfile(userId),
    loadOwnedKioskMenuDraft({ userId, token: readAtom(tokenState) ?? '' }),
    findWaitingChanges(),
    managesKiosks ? findOwnedReview() : null,
  ]);
  const board = await findBoard(registered, found);
  // A phone on which the merchant has just logged in learns of the approval from the server.
  const isConfirmed = found.source === 'server' && isConfirmedKiosk(board);
  return {
    isApproved: profile?.kioskApproved === true || isConfirmed,
    isDeferred: profile?.kioskDeferred === true,
    board,
    source: found.source,
    waitingChanges,
    hasUnapprovedMenu: unapproved !== null,
  };
}

import { readAtom } from '@/core/atoms/store';
import { inOrderOfTabs, inSessionOrder } from '@/core/inOrder';
import { toast } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import type {
  KioskSourceDraft,
  KioskSourceMenu,
  OrderboardWorkflowDraft,
  SourceDraftId,
} from '@/core/wire/rest/kioskSource';
import { priceText } from '@/menu/menuPrice';
import { saveFailure, tellFailure } from './intakeFailure';
import { changeIntake, intakeState, sameBoard, tellMerchant } from './intakeState';
import { alsoKnown, asSaved, joinBoards, overruled } from './joinBoards';
import {
  findServerDraft,
  finishLatest,
  loadLatestDomainDraft,
  saveNewDomainDraft,
  setLatestAside,
} from './localDomainDrafts';
import { menuTexts } from './menuCandidates';
import { confirmKioskReview } from './orderboardWorkflow';

/**
 * Saves on the server what `boardOf` makes of the board that is there by now, if any, and answers how it was kept; null
 * where that comes to nothing. Fails with a code.
 */
export type SaveDraft = (
  draftId: SourceDraftId | null,
  boardOf: (newest: KioskSourceDraft | null) => Promise<OrderboardWorkflowDraft | null>,
) => Promise<OrderboardWorkflowDraft | null>;

/** Two saves of one board at once would each find the other's when they read it back. */
export const inTurn = <Answer>(work: () => Promise<Answer>): Promise<Answer> => inSessionOrder('order board', work);

const kept = new WeakSet<OrderboardWorkflowDraft>();

async function keepCopy(ownerId: MemberId | null, draft: OrderboardWorkflowDraft): Promise<void> {
  if (kept.has(draft)) return;
  kept.add(draft);
  await saveNewDomainDraft(ownerId, draft).catch(() => kept.delete(draft));
}

/** Keeps on this device what the server doesn't have yet, so that no reload costs the merchant their changes. */
export async function keepEdits(): Promise<void> {
  const isWanted = sameBoard();
  const { draft, ownerId } = readAtom(intakeState);
  if (!draft || draft.serverSaved) return;
  await inTurn(async () => {
    // While this waited, the board may have been saved as it is by now.
    const latest = (isWanted() && readAtom(intakeState).draft) || draft;
    if (!latest.serverSaved) await keepCopy(ownerId, latest);
  });
}

const labelOf = ({ name, price = null }: KioskSourceMenu) => `‘${name} ${priceText(price)}’`;

/** Whoever has changed the same in another tab learns which of it stands. */
function tellNews(here: OrderboardWorkflowDraft, newer: OrderboardWorkflowDraft, joined: OrderboardWorkflowDraft) {
  const [other] = overruled(here, newer);
  const own = joined.menus.find(({ id }) => id === other?.id);
  if (other && own) toast(`${labelOf(own)}으로 두었어요. 다른 곳에서 고친 것은 ${labelOf(other)}이에요.`);
  else if (menuTexts(joined.menus) !== menuTexts(here.menus)) toast('다른 곳에서 고친 내용을 불러왔어요.');
}

/** What a merchant makes of their board; null when they don't want it any more. */
type Change = (
  board: OrderboardWorkflowDraft,
) => Promise<OrderboardWorkflowDraft | null> | OrderboardWorkflowDraft | null;

/**
 * Saves the board in hand as it is changed, on the server and then on this device, with what others have made of it
 * meanwhile. Answers it as it was kept. Fails with a code.
 */
async function persistDraft(
  begun: OrderboardWorkflowDraft,
  change: Change,
  save: SaveDraft,
): Promise<OrderboardWorkflowDraft | null> {
  const { ownerId } = readAtom(intakeState);
  const isWanted = sameBoard();
  let sent = begun;
  const boardOf = async (newest: KioskSourceDraft | null) => {
    const now = (isWanted() && readAtom(intakeState).draft) || begun;
    const board = newest ? joinBoards(now, newest) : now;
    if (isWanted() && board !== now) changeIntake({ draft: board });
    if (newest && board !== now) tellNews(now, newest, board);
    const changed = await change(board);
    if (!changed) return null;
    // If the answer is lost, this tells that it was no other device that saved the board.
    sent = alsoKnown((isWanted() && readAtom(intakeState).draft) || board, changed.menus);
    if (isWanted()) changeIntake({ draft: sent });
    await keepCopy(ownerId, sent);
    return changed;
  };
  // Another tab's save between the question and the answer would be undone.
  const answer = await inOrderOfTabs('order-board', async () => save(await findServerDraft(ownerId, begun), boardOf));
  if (!answer) return null;
  const saved = asSaved(answer);
  const { draftId } = await saveNewDomainDraft(ownerId, saved);
  const read = (await loadLatestDomainDraft(ownerId))?.value;
  const isSame =
    read?.draftId === draftId &&
    read.representativeMenuId === saved.representativeMenuId &&
    JSON.stringify(read.menus) === JSON.stringify(saved.menus);
  if (!isSame) throw new Error('LOCAL_READBACK_MISMATCH');
  const { draft: now } = readAtom(intakeState);
  if (isWanted()) changeIntake({ draft: now && now !== sent ? joinBoards(now, saved) : saved });
  return saved;
}

/** The board in hand, or the one before it, can be taken up again once another has come. */
export async function setBoardAside(): Promise<void> {
  const { ownerId } = readAtom(intakeState);
  await keepEdits();
  await inTurn(() => setLatestAside(ownerId));
}

/**
 * Joins the finished board in hand with what another tab or phone has saved since, if anything. Answers whether its
 * merchant has to look at it again.
 */
export async function hasNews(board: OrderboardWorkflowDraft, save: SaveDraft): Promise<boolean> {
  const joined = await persistDraft(
    board,
    (latest) => (latest.serverVersion === board.serverVersion ? null : { ...latest, reviewStep: 5 }),
    save,
  );
  return joined !== null && seenOf(joined) !== seenOf(board);
}

const seenOf = ({ menus, representativeMenuId }: OrderboardWorkflowDraft) =>
  `${representativeMenuId} ${menuTexts(menus)}`;

/**
 * Puts a board aside once the kiosk sells its dishes. What the kiosk took is kept with it (`knownDishes`): without that,
 * prices that change there later would look like changes of the board when it is taken up again.
 */
export async function finishBoard(board: OrderboardWorkflowDraft): Promise<void> {
  const { ownerId } = readAtom(intakeState);
  await keepCopy(ownerId, board);
  await finishLatest(ownerId);
}

interface Telling {
  done: string;
  /** What a failure leaves as it was. */
  stays: string;
}

async function saveWhileBusy(
  change: (draft: OrderboardWorkflowDraft) => OrderboardWorkflowDraft,
  save: SaveDraft,
  { done, stays }: Telling,
): Promise<void> {
  const { isBusy, savesPhotosOf } = readAtom(intakeState);
  if (isBusy || savesPhotosOf.length > 0) return;
  const isWanted = sameBoard();
  changeIntake({ isBusy: true });
  await inTurn(async () => {
    const { draft } = readAtom(intakeState);
    if (!draft || !isWanted()) return;
    try {
      const saved = await persistDraft(draft, change, save);
      if (!isWanted()) return;
      changeIntake({ step: saved?.reviewStep ?? 3, isChecked: false, editedMenuId: null });
      tellMerchant(done);
    } catch (error) {
      if (isWanted()) tellMerchant(tellFailure(error, saveFailure, stays));
    }
  });
  if (isWanted()) changeIntake({ isBusy: false });
}

/** The merchant is content with the step, and goes on to the next one. */
export function confirmStep(save: SaveDraft): Promise<void> {
  const { step } = readAtom(intakeState);
  return saveWhileBusy((draft) => confirmKioskReview(draft, step), save, {
    done: '',
    stays: '현재 단계를 유지합니다.',
  });
}

export function keepBoard(save: SaveDraft): Promise<void> {
  const { step: reviewStep } = readAtom(intakeState);
  const done = '서버 주문판 초안 저장·재조회 확인. 메뉴 사진 연결을 보존했습니다.';
  return saveWhileBusy((draft) => ({ ...draft, reviewStep }), save, { done, stays: '기존 초안은 유지됩니다.' });
}

/**
 * Gives a menu another photo, on the server and here. `photoOf` answers null when the menu doesn't want it any more.
 * Answers the menu as it was kept; null without a photo, or when the merchant has gone on to another board. Fails with
 * a code, and the menu keeps what it had.
 */
export async function savePhoto(
  menuId: string,
  photoOf: (menu: KioskSourceMenu) => Promise<Partial<KioskSourceMenu> | null>,
  save: SaveDraft,
  confirmed: Partial<OrderboardWorkflowDraft> = {},
): Promise<KioskSourceMenu | null> {
  const isWanted = sameBoard();
  const menuIn = (draft: OrderboardWorkflowDraft | null) => draft?.menus.find(({ id }) => id === menuId);
  const { savesPhotosOf } = readAtom(intakeState);
  changeIntake({ savesPhotosOf: [...savesPhotosOf, menuId] });
  try {
    return await inTurn(async () => {
      const { draft } = readAtom(intakeState);
      if (!draft || !isWanted()) return null;
      const withPhoto: Change = async (board) => {
        const menu = menuIn(board);
        const photo = menu && (await photoOf(menu));
        if (!photo) return null;
        // The merchant goes on typing while a photo is made ready.
        const latest = (isWanted() && readAtom(intakeState).draft) || board;
        const pictured = (one: KioskSourceMenu) =>
          one.id === menuId ? { ...one, ...photo, imageVerified: false, status: 'pending' } : one;
        return { ...latest, ...confirmed, menus: latest.menus.map(pictured) };
      };
      const saved = await persistDraft(draft, withPhoto, save);
      if (!saved || !isWanted()) return null;
      const { draft: now } = readAtom(intakeState);
      if (now && !now.serverSaved) changeIntake({ draft: { ...now, ...confirmed } });
      return menuIn(saved) ?? null;
    });
  } finally {
    if (isWanted()) {
      const { savesPhotosOf: all } = readAtom(intakeState);
      changeIntake({ savesPhotosOf: all.filter((_, place) => place !== all.indexOf(menuId)) });
    }
  }
}

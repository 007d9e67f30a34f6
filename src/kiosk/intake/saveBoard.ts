import { readAtom } from '@/core/atoms/store';
import { inSessionOrder } from '@/core/inOrder';
import type { MemberId } from '@/core/records/member';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { tellFailure } from './intakeFailure';
import { changeIntake, intakeState, sameBoard, tellMerchant } from './intakeState';
import { loadLatestDomainDraft, saveNewDomainDraft, setLatestAside } from './localDomainDrafts';
import { renameMenuCandidate } from './menuCandidates';
import { confirmKioskReview } from './orderboardWorkflow';

/** Saves a board on the server and answers how it was kept. Fails with a code. */
export type SaveDraft = (draft: OrderboardWorkflowDraft) => Promise<OrderboardWorkflowDraft>;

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
  const { draft, ownerId } = readAtom(intakeState);
  if (draft && !draft.serverSaved) await inTurn(() => keepCopy(ownerId, draft));
}

/** Saves a board as it was changed, on the server and then on this device. Fails with a code. */
async function persistDraft(
  board: OrderboardWorkflowDraft,
  changed: OrderboardWorkflowDraft,
  save: SaveDraft,
): Promise<OrderboardWorkflowDraft> {
  const { ownerId } = readAtom(intakeState);
  // If the answer is lost, this copy tells that it was no other device that saved the board.
  await keepCopy(ownerId, board);
  const saved = await save(changed);
  const { draftId } = await saveNewDomainDraft(ownerId, saved);
  const read = (await loadLatestDomainDraft(ownerId))?.value;
  const isSame =
    read?.draftId === draftId &&
    read.representativeMenuId === saved.representativeMenuId &&
    JSON.stringify(read.menus) === JSON.stringify(saved.menus);
  if (!isSame) throw new Error('LOCAL_READBACK_MISMATCH');
  return saved;
}

/** The board in hand, or the one before it, can be taken up again once another has come. */
export async function setBoardAside(): Promise<void> {
  const { ownerId } = readAtom(intakeState);
  await keepEdits();
  await inTurn(() => setLatestAside(ownerId));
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
      const saved = await persistDraft(draft, change(draft), save);
      if (!isWanted()) return;
      changeIntake({ draft: saved, step: saved.reviewStep ?? 3, isChecked: false, editedMenuId: null });
      tellMerchant(done);
    } catch (error) {
      if (isWanted()) tellMerchant(tellFailure(error, '서버 저장·재조회 실패.', stays));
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
 * The board as the merchant has changed it since it was saved. Photos are the exception: they are never changed without
 * the server, so that its own are the latest.
 */
export function withLaterEdits(
  saved: OrderboardWorkflowDraft,
  edited: OrderboardWorkflowDraft,
): OrderboardWorkflowDraft {
  const menus = edited.menus.map((menu) => {
    const onServer = saved.menus.find(({ id }) => id === menu.id);
    if (!onServer) return menu;
    const { name, imageUrl, imageKey, imageSource, imageVerified } = onServer;
    return renameMenuCandidate({ ...menu, name, imageUrl, imageKey, imageSource, imageVerified }, menu.name);
  });
  const { serverDraftId, serverVersion } = saved;
  return { ...edited, menus, serverDraftId, serverVersion, serverSaved: false, readbackVerified: false };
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
      const menu = isWanted() ? menuIn(readAtom(intakeState).draft) : undefined;
      const photo = menu ? await photoOf(menu) : null;
      const { draft } = readAtom(intakeState);
      if (!photo || !draft || !isWanted()) return null;
      const withPhoto = (one: KioskSourceMenu) =>
        one.id === menuId ? { ...one, ...photo, imageVerified: false, status: 'pending' } : one;
      const saved = await persistDraft(draft, { ...draft, ...confirmed, menus: draft.menus.map(withPhoto) }, save);
      if (!isWanted()) return null;
      const { draft: now } = readAtom(intakeState);
      changeIntake({ draft: now && now !== draft ? { ...withLaterEdits(saved, now), ...confirmed } : saved });
      return menuIn(saved) ?? null;
    });
  } finally {
    if (isWanted()) {
      const { savesPhotosOf: all } = readAtom(intakeState);
      changeIntake({ savesPhotosOf: all.filter((_, place) => place !== all.indexOf(menuId)) });
    }
  }
}

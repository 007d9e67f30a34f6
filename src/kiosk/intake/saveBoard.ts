import { readAtom } from '@/core/atoms/store';
import { perSession } from '@/core/http/session';
import type { MemberId } from '@/core/records/member';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { tellFailure } from './intakeFailure';
import { changeIntake, intakeState, sameBoard, tellMerchant } from './intakeState';
import { loadLatestDomainDraft, saveNewDomainDraft } from './localDomainDrafts';
import { renameMenuCandidate } from './menuCandidates';
import { confirmKioskReview } from './orderboardWorkflow';

/** Saves a board on the server and answers how it was kept. Fails with a code. */
export type SaveDraft = (draft: OrderboardWorkflowDraft) => Promise<OrderboardWorkflowDraft>;

const line = perSession(() => ({ lastSave: Promise.resolve() as Promise<unknown> }));

/** Two saves of one board at once would each find the other's when they read it back. */
export function inTurn<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  const own = line();
  const next = own.lastSave.then(work);
  own.lastSave = next.catch(() => {});
  return next;
}

/** Saves a board on the server, then on this device, and reads it back from both. Fails with a code. */
async function persistDraft(
  ownerId: MemberId | null,
  draft: OrderboardWorkflowDraft,
  save: SaveDraft,
): Promise<OrderboardWorkflowDraft> {
  const saved = await save(draft);
  const { draftId } = await saveNewDomainDraft(ownerId, saved);
  const kept = (await loadLatestDomainDraft(ownerId))?.value;
  const isSame =
    kept?.draftId === draftId &&
    kept.representativeMenuId === saved.representativeMenuId &&
    JSON.stringify(kept.menus) === JSON.stringify(saved.menus);
  if (!isSame) throw new Error('LOCAL_READBACK_MISMATCH');
  return saved;
}

const kept = new WeakSet<OrderboardWorkflowDraft>();

/** Keeps on this device what the server doesn't have yet, so that no reload costs the merchant their changes. */
export async function keepEdits(): Promise<void> {
  const { draft, ownerId } = readAtom(intakeState);
  if (!draft || draft.serverSaved || kept.has(draft)) return;
  kept.add(draft);
  await inTurn(() => saveNewDomainDraft(ownerId, draft)).catch(() => kept.delete(draft));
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
  const { isBusy, savesPhotoOf } = readAtom(intakeState);
  if (isBusy || savesPhotoOf) return;
  const isWanted = sameBoard();
  changeIntake({ isBusy: true });
  await inTurn(async () => {
    const { draft, ownerId } = readAtom(intakeState);
    if (!draft || !isWanted()) return;
    try {
      const saved = await persistDraft(ownerId, change(draft), save);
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

/** Names that the merchant has typed while the board was being saved. */
function withLaterNames(
  saved: OrderboardWorkflowDraft,
  sent: OrderboardWorkflowDraft,
  now: OrderboardWorkflowDraft | null,
): OrderboardWorkflowDraft {
  if (!now || now === sent) return saved;
  const nameIn = ({ menus }: OrderboardWorkflowDraft, id: string) => menus.find((menu) => menu.id === id)?.name;
  const menus = saved.menus.map((menu) => {
    const name = nameIn(now, menu.id);
    return name === undefined || name === nameIn(sent, menu.id) ? menu : renameMenuCandidate(menu, name);
  });
  return { ...saved, menus, serverSaved: false, readbackVerified: false };
}

/**
 * Gives a menu another photo, on the server and here. Answers the menu as it was kept; null when the merchant has gone
 * on to another board. Fails with a code, and the menu keeps what it had.
 */
export function savePhoto(
  menuId: string,
  photo: Partial<KioskSourceMenu>,
  save: SaveDraft,
  confirmed: Partial<OrderboardWorkflowDraft> = {},
): Promise<KioskSourceMenu | null> {
  const isWanted = sameBoard();
  return inTurn(async () => {
    const { draft, ownerId } = readAtom(intakeState);
    if (!draft || !isWanted()) return null;
    const withPhoto = (menu: KioskSourceMenu) =>
      menu.id === menuId ? { ...menu, ...photo, imageVerified: false, status: 'pending' } : menu;
    changeIntake({ savesPhotoOf: menuId });
    try {
      const saved = await persistDraft(ownerId, { ...draft, ...confirmed, menus: draft.menus.map(withPhoto) }, save);
      if (!isWanted()) return null;
      changeIntake({ draft: withLaterNames(saved, draft, readAtom(intakeState).draft) });
      return saved.menus.find(({ id }) => id === menuId) ?? null;
    } finally {
      if (isWanted()) changeIntake({ savesPhotoOf: null });
    }
  });
}

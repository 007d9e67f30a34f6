import type { MemberId } from '@/core/records/member';
import type { KioskSourceDraft, OrderboardWorkflowDraft, SourceDraftId } from '@/core/wire/rest/kioskSource';
import { takeUp } from './intakeState';
import { hasKeptMenus, loadLatestDomainDraft } from './localDomainDrafts';
import { workflowSteps } from './orderboardWorkflow';
import { inTurn, keepEdits, withLaterEdits } from './saveBoard';

/** A board as the server has it. Fails with a code. */
export type LoadDraft = (draftId: SourceDraftId) => Promise<KioskSourceDraft>;

function siteOf({ sourceDomain, menus }: OrderboardWorkflowDraft): string {
  const { url = '', type } = menus[0]?.source ?? {};
  if (sourceDomain || type === 'ocr_photo' || !URL.canParse(url)) return sourceDomain ?? '';
  return new URL(url).origin;
}

/** What was changed on this device counts, unless another one has changed the menus on the server since. */
async function latestOf(ownerId: MemberId | null, board: OrderboardWorkflowDraft, saved: KioskSourceDraft) {
  const isAhead =
    !board.serverSaved && (saved.serverVersion === board.serverVersion || (await hasKeptMenus(ownerId, saved.menus)));
  if (isAhead) return withLaterEdits(saved, board);
  return { ...board, ...saved, serverSaved: true, readbackVerified: true };
}

/** The board that the merchant was last busy with; null without any. */
async function findBoard(ownerId: MemberId | null, load: LoadDraft): Promise<OrderboardWorkflowDraft | null> {
  const kept = (await loadLatestDomainDraft(ownerId))?.value;
  if (!kept) return null;
  const { draftId, createdAt, ownerId: _, ...board } = kept;
  const saved = board.serverDraftId ? await load(board.serverDraftId) : null;
  const latest = saved ? await latestOf(ownerId, board, saved) : board;
  return { ...workflowSteps(), ...latest, sourceDomain: siteOf(latest), status: 'AWAITING_KIOSK_REVIEW' };
}

/** Opens the intake with the merchant's last board, or empty where a new one was asked for. */
export async function openIntake(ownerId: MemberId | null, load: LoadDraft, isNew: boolean): Promise<void> {
  const isWanted = takeUp({ ownerId, address: '', isLoading: !isNew });
  if (isNew) return;
  try {
    const draft = await inTurn(() => findBoard(ownerId, load));
    if (isWanted()) takeUp({ draft, step: draft?.reviewStep ?? 3 });
  } catch {
    const message = { text: '초안 복원·서버 재조회 실패. 기존 기록은 변경하지 않았습니다.' };
    if (isWanted()) takeUp({ message, hasFailedToLoad: true });
  }
}

export function closeIntake(): void {
  void keepEdits();
  takeUp({ isLoading: true });
}

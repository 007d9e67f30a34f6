import type { MemberId } from '@/core/records/member';
import type { KioskSourceDraft, OrderboardWorkflowDraft, SourceDraftId } from '@/core/wire/rest/kioskSource';
import { takeUp } from './intakeState';
import { alsoKnown, asSaved, joinBoards } from './joinBoards';
import { parseAddress } from './kioskIntakeSource';
import { findServerDraft, loadLatestDomainDraft } from './localDomainDrafts';
import { workflowSteps } from './orderboardWorkflow';
import { inTurn, keepEdits } from './saveBoard';

/** A board as the server has it. Fails with a code. */
export type LoadDraft = (draftId: SourceDraftId) => Promise<KioskSourceDraft>;

function siteOf({ sourceDomain, menus }: OrderboardWorkflowDraft): string {
  const { url = '', type } = menus[0]?.source ?? {};
  if (sourceDomain || type === 'ocr_photo') return sourceDomain ?? '';
  return parseAddress(url)?.origin ?? '';
}

/** What was changed on this device is laid over what the server has. */
function latestOf(board: OrderboardWorkflowDraft, saved: KioskSourceDraft): OrderboardWorkflowDraft {
  if (!board.serverSaved) return joinBoards(board, saved);
  const { knownDishes } = board;
  return asSaved({ ...board, ...saved, knownDishes, serverSaved: true, readbackVerified: true });
}

/** The board that the merchant was last busy with; null without any. */
async function findBoard(ownerId: MemberId | null, load: LoadDraft): Promise<OrderboardWorkflowDraft | null> {
  const kept = (await loadLatestDomainDraft(ownerId))?.value;
  if (!kept) return null;
  const { draftId, createdAt, ownerId: _, ...board } = kept;
  const serverDraftId = await findServerDraft(ownerId, board);
  const latest = serverDraftId ? latestOf(board, await load(serverDraftId)) : board;
  // Another tab may be about to save what it has changed, and change it again.
  const shared = alsoKnown(latest, latest.menus);
  return { ...workflowSteps(), ...shared, sourceDomain: siteOf(latest), status: 'AWAITING_KIOSK_REVIEW' };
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

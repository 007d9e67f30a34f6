import { callServer } from '@/core/http/callServer';
import { failureReason } from '@/core/http/failureReason';
import type { MemberId } from '@/core/records/member';
import { loadTempRewardMarketInfo } from '@/core/storage/eventDraft';
import { isMissing, type Row } from '@/core/values/read';
import { type FormFieldName, formFields, formOf } from '@/eventForm/formFields';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { type VerifiedDraft, verifyOwnedEventDraftRestore } from './verifyRestore';

const TIME_LIMIT_MS = 15_000;

async function readMedia(jobId: string): Promise<Row> {
  const options = { timeoutMs: TIME_LIMIT_MS };
  const reply = await callServer('ai/company-event-media', { action: 'status', jobId }, options);
  if (reply.is !== 'done') throw new Error('OWNED_MEDIA_READBACK_REQUIRED');
  return { ...reply.said };
}

/** How many fields of the form the draft fills. Fails when it holds something that the form can't take. */
function countFields(draft: Row): number {
  const form = formOf(draft);
  const filled = (Object.keys(formFields) as FormFieldName[]).filter((name) => !isMissing(draft[name]));
  if (filled.some((name) => isMissing(form[name]))) throw new Error('FORM_READBACK_MISMATCH');
  return filled.length;
}

/** Compares the member's draft on this phone with what the server knows of its sources. Fails with a code. */
export async function verifyOwnDraft(ownerId: MemberId): Promise<VerifiedDraft & { verifiedFields: number }> {
  const verified = await verifyOwnedEventDraftRestore({
    ownerId,
    loadLocal: loadTempRewardMarketInfo,
    readOwnedSource: (draftId) => loadKioskSourceDraft(draftId, { ownerId }, { timeoutMs: TIME_LIMIT_MS }),
    readMedia,
  });
  return { ...verified, verifiedFields: countFields(verified.draft) };
}

const REASONS = {
  OWNED_LOCAL_DRAFT_NOT_FOUND: '저장된 초안이 없어요',
  LOCAL_DRAFT_READBACK_CHANGED: '확인하는 동안 저장본이 바뀌었어요',
  SERVER_DRAFT_READBACK_FAILED: '연결된 판매판을 찾지 못했어요',
  OWNED_SOURCE_READBACK_REQUIRED: '연결된 판매판을 찾지 못했어요',
  OWNED_MEDIA_READBACK_REQUIRED: '서버에 저장된 사진을 찾지 못했어요',
  SELECTED_MEDIA_READBACK_MISMATCH: '서버에 저장된 사진을 찾지 못했어요',
  FORM_READBACK_MISMATCH: '저장본의 일부를 읽을 수 없어요',
};

/** Why a draft couldn't be verified, for the member. */
export const restoreFailure = (failure: unknown): string => failureReason(failure, REASONS);

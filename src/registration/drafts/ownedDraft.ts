import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { keepsDrafts } from '@/core/config/abilities';
import { loadTempRewardMarketInfo, saveTempRewardMarketInfo } from '@/core/storage/eventDraft';
import { isEmptyString, isRow, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { readForm } from '../form/formFields';
import { buildDraft } from './draftRecord';

/** "next_EventAdd3" was said on leaving step 3. */
function stepOf(reason: string): number | null {
  const step = Number(/EventAdd(\d+)/.exec(reason)?.[1]);
  return step >= 1 && step <= 11 ? step : null;
}

/** Writes a record the same way whatever the order of its fields. */
const canonical = (value: unknown) =>
  JSON.stringify(value, (_name, part) => (isRow(part) ? Object.fromEntries(Object.entries(part).sort()) : part));

export type SavedDraft = { saved: false } | { saved: true; readbackVerified: true; imageCount: number };

/** Keeps the form as the member's own draft before a move. Fails with a code when it wasn't kept; then nobody moves. */
export async function persistOwnedEventDraftNow(params: EventAddRouteParams, reason = 'nav'): Promise<SavedDraft> {
  if (!keepsDrafts) return { saved: false };
  const owner = textOf(readAtom(idState));
  const named = textOf(params.myId);
  if (!owner || (named && named !== owner)) throw new Error('OWNED_DRAFT_OWNER_REQUIRED');
  const form = readForm();
  if (isEmptyString(form.title)) return { saved: false };

  const earlier = readRecord(await loadTempRewardMarketInfo(), 'flowParams');
  const earlierStep = readText(earlier, 'myId') === owner ? readNumber(earlier, 'resumeStep') : null;
  const draft = buildDraft(form, {
    ...params,
    myId: owner,
    eventKind: form.eventKind,
    communityType: form.communityType,
    resumeStep: stepOf(reason) ?? earlierStep ?? 1,
    autoSubmit: false,
  });
  if (textOf(readAtom(idState)) !== owner) throw new Error('OWNED_DRAFT_OWNER_CHANGED');
  await saveTempRewardMarketInfo(draft);
  if (canonical(await loadTempRewardMarketInfo()) !== canonical(draft)) {
    throw new Error('OWNED_DRAFT_SAVE_READBACK_FAILED');
  }
  return { saved: true, readbackVerified: true, imageCount: form.images.length };
}

/*
 * Stores the registration form as the signed-in member's draft and makes sure that it arrived.
 * `persistOwnedEventDraftNow` gathers the form's atoms, strips the route parameters, takes the
 * step from the reason, saves, then reads the record back and compares the two. It answers `saved:
 * false` where there is nothing to store, and throws where the owner or the stored record doesn't
 * match.
 */
import { communityTypeState, eventDraftFields, eventKindState } from '@/core/atoms/eventDraft';
import { idState } from '@/core/atoms/member';
import { type Atom, readAtom } from '@/core/atoms/store';
import { isTestServer } from '@/core/config/services';
import { loadTempRewardMarketInfo, saveTempRewardMarketInfo } from '@/core/storage/eventDraft';
import { isEmptyString, isRow, type Row, readNumber, textOf } from '@/core/values/read';

const SECRETS = /^(token|accessToken|refreshToken|session|sessionHandle|authorization|password|otp|apiKey)$/i;

/** The parameters as they may be stored: without secrets, however deep they lie, and without an old proof. */
export function safeOwnedDraftParams(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(safeOwnedDraftParams);
  if (!isRow(value)) return value;
  const kept = Object.entries(value).filter(([name]) => !SECRETS.test(name) && name !== 'ownedDraftRestoreProof');
  return Object.fromEntries(kept.map(([name, part]) => [name, safeOwnedDraftParams(part)]));
}

/** "next_EventAdd3" was said on leaving step 3. */
function stepOf(reason: string): number | null {
  // All digits are taken, so EventAdd10 gives 10. Without a match the number is NaN, which fails
  // both comparisons and ends as null, just as 0 and 12 do.
  const step = Number(/EventAdd(\d+)/.exec(reason)?.[1]);
  return step >= 1 && step <= 11 ? step : null;
}

/** Writes a record the same way whatever the order of its fields. */
const canonical = (value: unknown) =>
  JSON.stringify(value, (_name, part) => (isRow(part) ? Object.fromEntries(Object.entries(part).sort()) : part));

export type SavedDraft = { saved: false } | { saved: true; readbackVerified: true; imageCount: number };

/** Keeps the form as the member's own draft before a move. Fails with a code when it wasn't kept; then nobody moves. */
export async function persistOwnedEventDraftNow(params: Row, reason = 'nav'): Promise<SavedDraft> {
  if (!isTestServer) return { saved: false };
  const owner = textOf(readAtom(idState));
  const named = textOf(params.myId);
  // Parameters that name nobody pass; those that name another member don't.
  if (!owner || (named && named !== owner)) throw new Error('OWNED_DRAFT_OWNER_REQUIRED');
  if (isEmptyString(readAtom(eventDraftFields.title))) return { saved: false };

  const earlier = await loadTempRewardMarketInfo();
  // The earlier record is built upon when both member and source agree. `|| null` lets a missing,
  // an empty and a null id count as the same.
  const isSameDraft =
    textOf(earlier?.flowParams?.myId) === owner &&
    (earlier?.flowParams?.sourceDraftId || null) === (params.sourceDraftId || null);
  const fields = Object.entries(eventDraftFields).map(([name, atom]) => [name, readAtom(atom as Atom<unknown>)]);
  // Later spreads win: the form's present values replace the earlier ones, while fields that the
  // form doesn't know are carried over.
  const draft = {
    ...(isSameDraft && earlier),
    ...Object.fromEntries(fields),
    flowParams: {
      ...(safeOwnedDraftParams(params) as Row),
      myId: owner,
      eventKind: readAtom(eventKindState),
      communityType: readAtom(communityTypeState),
      resumeStep: stepOf(reason) ?? readNumber(earlier?.flowParams, 'resumeStep') ?? 1,
      autoSubmit: false,
    },
    savedAt: new Date().toISOString(),
  };
  // Somebody else may have signed in while the earlier draft was loading, so the owner is asked
  // for once more just before the write.
  if (textOf(readAtom(idState)) !== owner) throw new Error('OWNED_DRAFT_OWNER_CHANGED');
  await saveTempRewardMarketInfo(draft);
  const stored = await loadTempRewardMarketInfo();
  // JSON leaves out undefined fields on both sides, so one that got lost in storage doesn't count
  // as a difference.
  if (canonical(stored) !== canonical(draft)) throw new Error('OWNED_DRAFT_SAVE_READBACK_FAILED');
  return { saved: true, readbackVerified: true, imageCount: readAtom(eventDraftFields.images).length };
}

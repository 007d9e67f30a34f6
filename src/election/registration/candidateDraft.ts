import {
  electionAiCopyMetaState,
  electionNecRegistrationBundleState,
  electionUserDeletedPrimaryImageState,
} from '@/core/atoms/electionDraft';
import { idState } from '@/core/atoms/member';
import { type Atom, atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { perSession, whileOpen } from '@/core/http/session';
import { dropDraft, findDraft, keepDraft } from '@/core/storage/draftRecords';
import { ELECTION_DRAFT_PREFIX } from '@/core/storage/keys';
import { isRow, type Row, readText } from '@/core/values/read';
import { buildElectionFabEntryParams } from '@/registration/entry/electionEntry';
import { formFields, readForm, writeForm } from '@/registration/form/formFields';
import { readEventAddParams, writeEventAddParams } from '@/registration/funnel/routeParams';
import { electionSubjectState } from '../candidate/followCandidate';
import { electionExecutiveContentState } from '../copy/executiveContent';
import { electionOwnTextsState } from '../copy/ownTexts';
import { electionMetaOf } from './electionBundle';
import { normalizeElectionRowToEventDraft } from './listedPromotion';
import { electionPromoDraftState } from './promoDraft';

/** What a candidate's promotion holds beside the form that it shares with all registrations. */
const BESIDES = Object.entries({
  electionNecBundle: electionNecRegistrationBundleState,
  aiCopyMeta: electionAiCopyMetaState,
  executiveContent: electionExecutiveContentState,
  slogans: electionPromoDraftState,
  ownTexts: electionOwnTextsState,
  subject: electionSubjectState,
}) as [name: string, state: Atom<unknown>][];

/** Whether the form holds the candidate's promotion: from then on it is newer than what is stored. */
const isUnderWayState = atom({ key: 'electionPromotionUnderWayState', lasts: 'member', default: false });

/** A phone may have several members, and none goes on with what another one wrote. */
function ownKey(): string {
  const owner = readAtom(idState);
  if (!owner) throw new Error('ELECTION_DRAFT_OWNER_REQUIRED');
  return `${ELECTION_DRAFT_PREFIX}${owner}`;
}

/** All that has been entered of the promotion, and where it was begun. */
export const buildElectionCandidateDraftSnapshot = (): Row => ({
  ...readForm(),
  submitSource: readText(readEventAddParams(), 'submitSource'),
  ...Object.fromEntries(BESIDES.map(([name, state]) => [name, readAtom(state)])),
});

/** What the draft doesn't hold stays as it is. */
export function applyElectionCandidateDraftSnapshot(draft: Row): void {
  // Older drafts name the party where a meeting has its host.
  const partyName = draft.partyName ?? (readText(electionMetaOf(draft.electionNecBundle), 'partyName') || draft.host);
  const whole: Row = { ...draft, partyName };
  const held = Object.entries(formFields).map(([name, field]) => [name, field.read(whole[name])]);
  writeForm(Object.fromEntries(held.filter(([, value]) => value !== undefined)));
  for (const [name, state] of BESIDES) if (isRow(draft[name])) writeAtom(state, draft[name]);
}

/** What is stored: pictures are not read again where nothing has changed. */
const stored = perSession(() => ({ text: '' }));

/** Fails when the draft wasn't kept; the former one is still there then, but never comes back over the newer form. */
export async function saveElectionCandidateDraft(): Promise<void> {
  writeAtom(isUnderWayState, true);
  const draft = buildElectionCandidateDraftSnapshot();
  const text = JSON.stringify(draft);
  const own = stored();
  if (text === own.text) return;
  await keepDraft(ownKey(), draft, 'ELECTION_DRAFT_READBACK_MISMATCH');
  own.text = text;
}

/** Null when there is none. */
export const loadElectionCandidateDraft = () => whileOpen(findDraft(ownKey()));

/** A reload forgets where the promotion was begun, too. */
function resumeFlow(draft: Row | null): void {
  const submitSource = readText(draft, 'submitSource');
  const begun = submitSource && { submitSource, rm_submit_source: submitSource };
  writeEventAddParams(buildElectionFabEntryParams({ ...begun, ...readEventAddParams() }));
}

/** From a listed promotion the next one can be begun. */
function draftOfListed(): Row | null {
  const { candidateRow, inventoryRow } = readEventAddParams();
  const row = candidateRow ?? inventoryRow;
  return row ? normalizeElectionRowToEventDraft(row) : null;
}

/** What the member has written last, be it stored or not; null when there is nothing. */
export const findElectionPromotion = async (): Promise<Row | null> =>
  readAtom(isUnderWayState) ? buildElectionCandidateDraftSnapshot() : loadElectionCandidateDraft();

/** Brings a promotion back that was left off earlier. False when there is none, or the candidate is busy with it. */
export async function restoreElectionDraftIfNeeded(): Promise<boolean> {
  if (readAtom(isUnderWayState)) return false;
  const draft = (await loadElectionCandidateDraft()) ?? draftOfListed();
  if (readAtom(isUnderWayState)) return false;
  writeAtom(isUnderWayState, true);
  if (draft) applyElectionCandidateDraftSnapshot(draft);
  resumeFlow(draft);
  return draft !== null;
}

export function removeElectionCandidateDraft(): Promise<void> {
  stored().text = '';
  return dropDraft(ownKey());
}

/** Empties what the promotion holds beside the form. */
export function forgetElectionPromotion(): void {
  for (const [, state] of BESIDES) resetAtom(state);
  resetAtom(isUnderWayState);
  resetAtom(electionUserDeletedPrimaryImageState);
}

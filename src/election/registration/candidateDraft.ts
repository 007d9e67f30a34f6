import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { perSession } from '@/core/http/session';
import { dropDraft, findDraft, keepDraft } from '@/core/storage/draftRecords';
import { ELECTION_DRAFT_PREFIX } from '@/core/storage/keys';
import { isRow, readRecord } from '@/core/values/read';
import { formFields, isSameForm, type RegistrationForm, readForm, writeForm } from '@/registration/form/formFields';
import { changeElectionBundle, type ElectionNecRegistrationBundle, readElectionBundle } from './electionBundle';

/** All that has been entered of a candidate's promotion. */
export interface ElectionCandidateDraftSnapshot extends RegistrationForm {
  /** In milliseconds. */
  savedAt: number;
  electionNecBundle: ElectionNecRegistrationBundle | null;
}

/** A phone may have several members, and none goes on with what another one wrote. */
function ownKey(): string {
  const owner = readAtom(idState);
  if (!owner) throw new Error('ELECTION_DRAFT_OWNER_REQUIRED');
  return `${ELECTION_DRAFT_PREFIX}${owner}`;
}

export const buildElectionCandidateDraftSnapshot = (): ElectionCandidateDraftSnapshot => ({
  ...readForm(),
  savedAt: Date.now(),
  electionNecBundle: readElectionBundle(),
});

/** Fields that the draft doesn't hold stay as they are. */
export function applyElectionCandidateDraftSnapshot(draft: unknown): void {
  if (!isRow(draft)) return;
  const stored = Object.entries(formFields).map(([name, field]) => [name, field.read(draft[name])]);
  writeForm(Object.fromEntries(stored.filter(([, value]) => value !== undefined)));
  const bundle = readRecord(draft, 'electionNecBundle');
  if (bundle) changeElectionBundle(bundle);
}

const lastSave = perSession<{ snapshot: ElectionCandidateDraftSnapshot | null }>(() => ({ snapshot: null }));

function isSaved(snapshot: ElectionCandidateDraftSnapshot): boolean {
  const last = lastSave().snapshot;
  return last !== null && isSameForm(last, snapshot) && last.electionNecBundle === snapshot.electionNecBundle;
}

/** Fails when the draft wasn't kept; the former one is still there then. */
export async function saveElectionCandidateDraft(): Promise<void> {
  const snapshot = buildElectionCandidateDraftSnapshot();
  if (isSaved(snapshot)) return;
  const own = lastSave();
  await keepDraft(ownKey(), snapshot, 'ELECTION_DRAFT_READBACK_MISMATCH');
  own.snapshot = snapshot;
}

/** Null when there is none. Fails when it can't be read. */
export const loadElectionCandidateDraft = async () => findDraft(ownKey());

export async function removeElectionCandidateDraft(): Promise<void> {
  lastSave().snapshot = null;
  await dropDraft(ownKey());
}

/** False when there is none. */
export async function restoreElectionDraftIfNeeded(): Promise<boolean> {
  const draft = await loadElectionCandidateDraft();
  applyElectionCandidateDraftSnapshot(draft);
  return draft !== null;
}

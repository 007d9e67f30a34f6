import { isSameForm, type RegistrationForm, readForm } from '../form/formFields';
import { electionPart, loadElectionPart } from './electionPart';
import { getIsElectionModeFromParams, readEventAddParams } from './routeParams';

const SAVE_EVERY_MS = 12_000;

/**
 * Keeps a candidate's draft while its step is in front: each call starts that, and its answer ends it.
 * The stored draft comes back first. A save before that would put a half-empty form in its place.
 */
export function candidateDraftKeeper(screen: string): () => () => void {
  let isRestored: boolean | undefined;
  /** The form as it was when the stored draft couldn't be read. */
  let formWithoutDraft: RegistrationForm | null = null;

  const restore = async () => {
    isRestored = false;
    try {
      const election = await loadElectionPart();
      await election.restoreDraft(readEventAddParams());
    } catch {
      formWithoutDraft = readForm();
    }
    isRestored = true;
  };

  const save = (occasion: string) => {
    const params = readEventAddParams();
    // The registration may just have been sent or given up, and its form emptied.
    if (!isRestored || !getIsElectionModeFromParams(params)) return;
    if (formWithoutDraft && isSameForm(formWithoutDraft, readForm())) return;
    electionPart()
      ?.saveDraft(params, `${occasion}_${screen}`)
      .catch(() => {});
  };

  return () => {
    if (isRestored === undefined) void restore();
    const timer = setInterval(() => save('autosave'), SAVE_EVERY_MS);
    return () => {
      clearInterval(timer);
      save('blur');
    };
  };
}

import { isSameForm, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { getIsElectionModeFromParams, readEventAddParams } from '@/eventForm/routeParams';
import { watchForeground } from '@/platform/foreground';
import { electionPart, loadElectionPart } from '../parts/electionPart';
import { forgetLeftStep, noteLeftStep } from './leftStep';
import { watchPauses } from './watchPauses';

const SAVE_EVERY_MS = 12_000;

/**
 * Keeps a candidate's draft while its step is in front, until its answer is called. A reload and a phone that closes the
 * app leave a step without a word, so nothing typed waits for long.
 * The stored draft comes back first. A save before that would put a half-empty form in its place.
 */
export function keepCandidateDraft(screen: string): () => void {
  let isRestored = false;
  /** The form as it was when the stored draft couldn't be read. */
  let formWithoutDraft: RegistrationForm | null = null;

  const restore = async () => {
    try {
      const election = await loadElectionPart();
      await election.restoreDraft();
    } catch {
      formWithoutDraft = readForm();
    }
    isRestored = true;
  };

  // The registration may just have been sent or given up, and its form emptied.
  const isUnderWay = () => isRestored && getIsElectionModeFromParams(readEventAddParams());
  const hasSomething = () => isUnderWay() && !(formWithoutDraft && isSameForm(formWithoutDraft, readForm()));
  const save = () => {
    if (!hasSomething()) return;
    electionPart()
      ?.saveDraft()
      .catch(() => {});
  };
  /** A reload doesn't wait for a save. On return the save takes up what another tab has saved meanwhile. */
  const moveApp = (inFront: boolean) => {
    if (inFront) void forgetLeftStep();
    else if (hasSomething()) {
      electionPart()?.noteUnsaved();
      void noteLeftStep(screen, true);
    }
    save();
  };

  // A shop may have had the form since the step was left.
  void restore();
  const pauses = watchPauses(save);
  const timer = setInterval(save, SAVE_EVERY_MS);
  const stopWatching = watchForeground(moveApp);
  return () => {
    pauses.stop();
    clearInterval(timer);
    stopWatching();
    // The browser's own Back leaves a step without a move.
    if (isUnderWay()) electionPart()?.followCandidate();
    save();
  };
}

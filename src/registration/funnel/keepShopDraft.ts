import { messageOf } from '@/core/values/messageOf';
import { followOffer } from '@/eventForm/copy/ownTexts';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { isInFront, watchForeground } from '@/platform/foreground';
import { hearOfSavedDrafts, noteUnsaved, persistChanges, takeUpOtherTab } from '../drafts/ownedDraft';
import { forgetLeftStep, noteLeftStep } from './leftStep';
import { watchPauses } from './watchPauses';

/**
 * Keeps a shop's draft while its step is in front, until its answer is called. The browser's own Back, a reload and a
 * phone that closes the app all leave a step without a move: what was typed is kept at each pause, and on leaving.
 */
export function keepShopDraft(screen: string): () => void {
  const reason = `at_${screen}`;
  const pauses = watchPauses(() => {
    persistChanges(readEventAddParams(), reason).catch((error) => console.warn('[EVENT_DRAFT]', messageOf(error)));
  });

  void takeUpOtherTab();
  const stopWatching = watchForeground((inFront) => {
    if (inFront) {
      void takeUpOtherTab();
      return void forgetLeftStep();
    }
    // A reload doesn't wait for a save.
    noteUnsaved(readEventAddParams(), reason);
    pauses.saveNow();
    if (readForm().draftId) void noteLeftStep(screen);
  });
  const stopHearing = hearOfSavedDrafts(() => isInFront() && void takeUpOtherTab());
  return () => {
    pauses.stop();
    stopHearing();
    stopWatching();
    followOffer();
    pauses.saveNow();
    // What comes on top, such as the preview, can be reloaded as well.
    if (readForm().draftId) noteUnsaved(readEventAddParams(), reason);
  };
}

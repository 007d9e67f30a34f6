/*
 * Opens a menu for review and holds the phase it is in. One effect finds the task for the route's
 * parameters, notes its source, and turns the answer of `findReview` into a phase. A second effect
 * stores the review under the task's run key whenever it changes. Callers edit through `change`,
 * and `readAgain` starts the first effect over.
 */
import { useEffect, useState } from 'react';
import { messageOf } from '@/core/values/messageOf';
import { type KioskReview, savePwaKioskReviewSession, savePwaMenuImageSession } from '@/kiosk/kioskReview';
import type { AssetType } from '@/menu/parseSalesAsset';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { findReview } from './findReview';
import { BY_HAND, findMenuTask, type MenuTask } from './menuTask';
import type { OcrFailureCode } from './ocrFailure';

type Phase =
  | { phase: 'scanning'; read: number }
  /** `unread`: photos of which nothing came, though others gave a menu. */
  | { phase: 'review'; review: KioskReview; unread: number }
  | { phase: 'error'; code: OcrFailureCode }
  /** There is neither a photo nor a text to read. */
  | { phase: 'nothing' };

const SCANNING: Phase = { phase: 'scanning', read: 0 };

/** A reload while the photos are read needs them once more. */
async function noteSource({ runKey, source }: MenuTask): Promise<void> {
  // The blanks are spread first, so fields of the source win over them and whatever it lacks stays
  // blank.
  const nothing = { imageUris: [], sourceType: BY_HAND, manualMenuText: '' };
  if (source.kind === 'photos') await savePwaMenuImageSession(runKey, { ...nothing, ...source });
  if (source.kind === 'text') await savePwaMenuImageSession(runKey, { ...nothing, manualMenuText: source.text });
  if (source.kind === 'hand') await savePwaMenuImageSession(runKey, nothing);
}

const logUnsaved = (error: unknown) => console.warn('[KIOSK_REVIEW_NOT_SAVED]', messageOf(error));

/** The menu under review: found when the page opens, and kept on the device with every change. */
export function useMenuReview(params: EventAddRouteParams) {
  const { analysisRunKey = '' } = params;
  const [task, setTask] = useState<MenuTask | null>(null);
  const [state, setState] = useState<Phase>(SCANNING);
  // An object rather than the bare type: a new one runs the effect again even when the same type
  // is asked for.
  const [attempt, setAttempt] = useState<{ assetType: AssetType }>({ assetType: 'auto' });
  const [isSaved, setIsSaved] = useState(false);

  useEffect(() => {
    // Each run has its own flag. Once the run key or the attempt changes, or the page closes, the
    // older run's answers are dropped, so a slow reading can't overwrite a newer one.
    let isWanted = true;
    const open = async () => {
      const found = await findMenuTask(params);
      if (!isWanted) return;
      setTask(found);
      // A note that fails is logged and the review goes on without it. Without a run key there is
      // nothing to store it under.
      if (found.runKey) await noteSource(found).catch(logUnsaved);
      const onRead = (read: number) => isWanted && setState({ phase: 'scanning', read });
      const review = await findReview(found, attempt.assetType, onRead);
      if (!isWanted) return;
      // 'nothing' is a string as well, so it has to be told apart before the other strings, which
      // are error codes.
      if (review === 'nothing') setState({ phase: 'nothing' });
      else if (typeof review === 'string') setState({ phase: 'error', code: review });
      else setState({ phase: 'review', ...review });
    };
    setState(SCANNING);
    void open();
    return () => {
      isWanted = false;
    };
  }, [analysisRunKey, attempt]);

  const review = state.phase === 'review' ? state.review : null;
  const runKey = task?.runKey ?? '';
  useEffect(() => {
    if (!review || !runKey) return;
    savePwaKioskReviewSession(runKey, review).then(() => setIsSaved(true), logUnsaved);
  }, [review, runKey]);

  return {
    task,
    state,
    assetType: attempt.assetType,
    /** The phone holds the menu as it stands. */
    isSaved,
    // Builds on the newest state, so several changes in a row add up. In the other phases there is
    // no review to change and the state stays as it is.
    change: (next: (review: KioskReview) => KioskReview) =>
      setState((now) => (now.phase === 'review' ? { ...now, review: next(now.review) } : now)),
    readAgain: (assetType?: AssetType) => setAttempt({ assetType: assetType ?? attempt.assetType }),
  };
}

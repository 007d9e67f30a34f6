import { useEffect, useEffectEvent, useState } from 'react';
import { useAskOnReturn } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import {
  findSavingTime,
  type KioskReview,
  removePwaKioskReviewSession,
  savePwaMenuImageSession,
} from '@/kiosk/kioskReview';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { AssetType } from '@/menu/parseSalesAsset';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { tellOverruled } from './changedPrices';
import { findReview } from './findReview';
import { type OpenReview, openReview, untilKept } from './keepReview';
import { BY_HAND, findMenuTask, type MenuTask, ownMenuTask } from './menuTask';
import { findMerchant, knownBy, type Merchant } from './merchant';
import type { OcrFailureCode } from './ocrFailure';

type Phase =
  | { phase: 'scanning'; read: number }
  /** `photos`: those that were read, as long as they are there. */
  | { phase: 'review'; menu: OpenReview; review: KioskReview; merchant: Merchant; photos: string[] }
  | { phase: 'error'; code: OcrFailureCode }
  /** There is neither a photo nor a text to read. */
  | { phase: 'nothing' };

const SCANNING: Phase = { phase: 'scanning', read: 0 };

/** A reload while the photos are read needs them once more. */
async function noteSource({ runKey, source }: MenuTask): Promise<void> {
  const nothing = { imageUris: [], sourceType: BY_HAND, manualMenuText: '' };
  if (source.kind === 'photos') await savePwaMenuImageSession(runKey, { ...nothing, ...source });
  if (source.kind === 'text') await savePwaMenuImageSession(runKey, { ...nothing, manualMenuText: source.text });
  if (source.kind === 'hand') await savePwaMenuImageSession(runKey, nothing);
}

/** A new menu doesn't bring along what another phone knows of the shop. */
const findShop = async ({ kioskJson }: KioskReview): Promise<Merchant> =>
  knownBy(await findMerchant(kioskJson), kioskJson ?? (await loadOwnedKioskMenu()));

const logUnsaved = (error: unknown) => console.warn('[KIOSK_REVIEW_NOT_SAVED]', messageOf(error));

/** The menu under review: found when the page opens, and kept on the device with every change. */
export function useMenuReview(params: EventAddRouteParams) {
  const { analysisRunKey = '' } = params;
  const [task, setTask] = useState<MenuTask | null>(null);
  const [state, setState] = useState<Phase>(SCANNING);
  const [attempt, setAttempt] = useState<{ assetType: AssetType }>({ assetType: 'auto' });
  const [isSaved, setIsSaved] = useState(false);

  useEffect(() => {
    let isWanted = true;
    const open = async () => {
      const found = await findMenuTask(params);
      if (!isWanted) return;
      setTask(found);
      if (found.runKey) await noteSource(found).catch(logUnsaved);
      const lasting = found.isAddition ? ownMenuTask(found) : found;
      await untilKept(lasting.runKey);
      const onRead = (read: number) => isWanted && setState({ phase: 'scanning', read });
      const since = await findSavingTime(lasting.runKey);
      const review = await findReview(found, attempt.assetType, onRead, () => isWanted);
      if (!isWanted) return;
      if (review === 'nothing') return setState({ phase: 'nothing' });
      if (typeof review === 'string') return setState({ phase: 'error', code: review });
      const menu = openReview(lasting.runKey, review, since, (changed, overruled) => {
        setState((now) => (now.phase === 'review' && now.menu === menu ? { ...now, review: changed } : now));
        if (isWanted) tellOverruled(overruled);
      });
      if (found.isAddition) {
        // Read once more after a reload, the photos would undo what is put right from here on.
        await menu.keep().then(() => removePwaKioskReviewSession(found.runKey), logUnsaved);
      }
      // Its lines stand above the menu, which would move away from under a finger as they come.
      const merchant = await findShop(review);
      if (!isWanted) return;
      setTask(lasting);
      const photos = found.source.kind === 'photos' ? found.source.imageUris : [];
      setState({ phase: 'review', menu, review: menu.latest(), merchant, photos });
    };
    setState(SCANNING);
    void open().catch((error) => {
      console.warn('[KIOSK_REVIEW_NOT_OPENED]', messageOf(error));
      if (isWanted) setState({ phase: 'error', code: 'SESSION_EXPIRED' });
    });
    return () => {
      isWanted = false;
    };
  }, [analysisRunKey, attempt]);

  const menu = state.phase === 'review' ? state.menu : null;
  const review = state.phase === 'review' ? state.review : null;
  const keep = async () => {
    if (!menu || !task?.runKey) return;
    try {
      await menu.keep();
      setIsSaved(true);
    } catch (error) {
      setIsSaved(false);
      throw error;
    }
  };
  const keepQuietly = () => void keep().catch(logUnsaved);
  const keepChange = useEffectEvent(keepQuietly);
  useEffect(() => keepChange(), [review]);
  // Another tab may have changed the menu, and what is approved here has to be all of it.
  useAskOnReturn(task?.runKey ?? '', keepQuietly);

  return {
    task,
    state,
    assetType: attempt.assetType,
    /** The phone holds the menu as it stands. */
    isSaved,
    /** Keeps it once more. Fails when the phone can't. */
    keep,
    readAgain: (assetType?: AssetType) => setAttempt({ assetType: assetType ?? attempt.assetType }),
  };
}

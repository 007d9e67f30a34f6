import { useEffect, useEffectEvent, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { loadEventPage } from '@/event/loadEventPage';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { MiniHomepageRouteParams } from '../routeParams';
import { loadShopPage, newShopPage, pageOfEvent, readShopPage, type ShopPage } from './shopPage';
import { useKeptPage } from './useKeptPage';

type Found = ShopPage | 'refused' | 'unanswered';

async function findPage(params: MiniHomepageRouteParams, isOwner: boolean): Promise<Found> {
  const { previewData, previewSource, previewIndex, rmId } = params;
  const myId = readAtom(idState);
  if (previewData) {
    const page = readShopPage(previewData);
    const kept = isOwner ? await loadShopPage(myId) : null;
    // Who comes back to the page finds what they have made of it since.
    return kept?.id === page.id ? kept : page;
  }
  if (previewSource) {
    const samples = await import('./sampleBoards').catch(() => null);
    return samples ? readShopPage(samples.findSample(previewSource, previewIndex)) : 'unanswered';
  }
  if (isOwner) return (await loadShopPage(myId)) ?? newShopPage(myId);
  if (!rmId) return readShopPage(null);
  const answer = await loadEventPage(rmId);
  if (answer.event) return pageOfEvent(answer.event);
  return answer.reason === 'unanswered' ? 'unanswered' : 'refused';
}

/** The page, which its merchant's changes are written to at once. A customer's last as long as the screen. */
export function useShopPage(params: MiniHomepageRouteParams, isOwner: boolean) {
  const navigation = useNavigation();
  const [page, setPage] = useState<ShopPage | null>(null);
  const [isUnanswered, setIsUnanswered] = useState(false);
  const [attempt, setAttempt] = useState(0);

  const load = useEffectEvent(async (isGone: () => boolean) => {
    const found = await findPage(params, isOwner);
    if (isGone()) return;
    if (typeof found === 'object') return setPage(found);
    if (found === 'unanswered') return setIsUnanswered(true);
    void tell('', t('RM_MINIHOMEPAGE_753F83F2'));
    navigation.leave();
  });
  useEffect(() => {
    let isGone = false;
    setIsUnanswered(false);
    void load(() => isGone);
    return () => {
      isGone = true;
    };
  }, [params.previewData, params.previewSource, params.previewIndex, params.rmId, isOwner, attempt]);

  const isSaved = useKeptPage(isOwner ? page : null);

  return {
    page,
    /** The phone holds the merchant's page as it stands. */
    isSaved,
    /** Nothing while there is no page yet. */
    change: (next: (page: ShopPage) => ShopPage) => setPage((now) => now && next(now)),
    isUnanswered,
    tryAgain: () => setAttempt((count) => count + 1),
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell, toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { loadEventPage } from '@/event/loadEventPage';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { MiniHomepageRouteParams } from '../routes';
import { loadShopPage, newShopPage, pageOfEvent, readShopPage, type ShopPage, saveShopPage } from './shopPage';

type Found = ShopPage | 'refused' | 'unanswered';

async function findPage(params: MiniHomepageRouteParams, isOwner: boolean): Promise<Found> {
  const { previewData, previewSource, previewIndex, rmId } = params;
  if (previewData) return readShopPage(previewData);
  if (previewSource) {
    const { findSample } = await import('./sampleBoards');
    return readShopPage(findSample(previewSource, previewIndex));
  }
  const myId = readAtom(idState);
  if (isOwner) return (await loadShopPage(myId)) ?? newShopPage(myId);
  if (!rmId) return readShopPage(null);
  const answer = await loadEventPage(rmId);
  if (answer.event) return pageOfEvent(answer.event);
  return answer.reason === 'unanswered' ? 'unanswered' : 'refused';
}

/** The page, which its merchant's changes are written to at once. A customer's last as long as the screen. */
export function useShopPage(params: MiniHomepageRouteParams, isOwner: boolean) {
  const navigation = useNavigation<'MiniHomepageStandalone'>();
  const [page, setPage] = useState<ShopPage | null>(null);
  const [isUnanswered, setIsUnanswered] = useState(false);
  const [attempt, setAttempt] = useState(0);

  const load = useEffectEvent(async (isGone: () => boolean) => {
    // What it began with has become the merchant's own page.
    if (isOwner && page && !params.previewData && !params.previewSource) return;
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

  const save = useEffectEvent(async () => {
    if (!isOwner || !page) return;
    try {
      await saveShopPage(readAtom(idState), page);
      // On the way back to it, it would take the place of what was made of it since.
      if (params.previewData) navigation.setParams({ previewData: undefined });
    } catch (error) {
      console.log('[MiniHomepage] Save draft error:', messageOf(error));
      toast('저장 공간이 부족해 바뀐 내용이 이 화면에만 남아 있어요.');
    }
  });
  useEffect(() => void save(), [page]);

  return {
    page,
    /** Nothing while there is no page yet. */
    change: (next: (page: ShopPage) => ShopPage) => setPage((now) => now && next(now)),
    isUnanswered,
    tryAgain: () => setAttempt((count) => count + 1),
  };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { type ShopPage, saveShopPage } from './shopPage';

/** Keeps the merchant's page on the phone as it changes. Answers whether it is there as it stands. */
export function useKeptPage(page: ShopPage | null): boolean {
  const [isSaved, setIsSaved] = useState(true);
  const waiting = useRef<ShopPage | null>(null);
  const isUnderWay = useRef(false);

  /** False when the phone has no room for it. */
  const saveWaiting = async (): Promise<boolean> => {
    const next = waiting.current;
    waiting.current = null;
    try {
      if (next) await saveShopPage(readAtom(idState), next);
      return true;
    } catch (error) {
      console.log('[MiniHomepage] Save draft error:', messageOf(error));
      return false;
    }
  };

  const save = useEffectEvent(async () => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    let isKept = true;
    // What has changed again meanwhile needs no save of its own: each takes all the pictures along.
    while (waiting.current) isKept = await saveWaiting();
    isUnderWay.current = false;
    setIsSaved(isKept);
    if (!isKept) toast('저장 공간이 부족해 바뀐 내용이 이 화면에만 남아 있어요.');
  });

  useEffect(() => {
    if (!page) return;
    waiting.current = page;
    setIsSaved(false);
    void save();
  }, [page]);

  // Who comes right back would find what was there before, if the last change were still waiting for an earlier save.
  useEffect(() => () => void saveWaiting(), []);

  return isSaved;
}

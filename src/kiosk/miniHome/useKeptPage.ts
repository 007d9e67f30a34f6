import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { joinPages, loadShopPage, type ShopPage, saveShopPage } from './shopPage';

interface Shown {
  page: ShopPage;
  /** What the phone held when this came of it; null for a page that it didn't hold yet. */
  known: ShopPage | null;
}

/** The page on show. Its merchant's changes are kept on the phone at once, and joined with what came from elsewhere. */
export function useKeptPage(isOwner: boolean) {
  const [shown, setShown] = useState<Shown | null>(null);
  const [isSaved, setIsSaved] = useState(true);
  /** As the phone held it last; null for one that it doesn't hold yet. */
  const known = useRef<ShopPage | null>(null);
  const waiting = useRef<ShopPage | null>(null);
  const isUnderWay = useRef(false);

  /** Lays what was changed here since `before` over the page that the phone holds now. */
  const take = (before: ShopPage, kept: ShopPage) => {
    const renew = (now: ShopPage) => joinPages(now, before, kept);
    known.current = kept;
    const rest = waiting.current && renew(waiting.current);
    waiting.current = rest === kept ? null : rest;
    setShown((now) => now && { page: renew(now.page), known: kept });
  };

  /** False when the phone has no room for it. */
  const saveWaiting = async (): Promise<boolean> => {
    const next = waiting.current;
    waiting.current = null;
    try {
      if (next) take(next, await saveShopPage(readAtom(idState), next, known.current));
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
    // A page that was drawn before the last news came is followed by one with them, and would undo them.
    if (!isOwner || !shown || shown.page === shown.known || shown.known !== known.current) return;
    waiting.current = shown.page;
    setIsSaved(false);
    void save();
  }, [isOwner, shown]);

  // The last change may still wait for an earlier save: a merchant who comes right back would not find it.
  useEffect(() => () => void saveWaiting(), []);

  return {
    page: shown?.page ?? null,
    /** The phone holds the merchant's page as it stands. */
    isSaved,
    open: (found: ShopPage) => {
      known.current = found.savedAt > 0 ? found : null;
      setShown({ page: found, known: known.current });
    },
    /** Nothing while there is no page yet. */
    change: (next: (page: ShopPage) => ShopPage) => setShown((now) => now && { ...now, page: next(now.page) }),
    /** Shows what another tab, or the kiosk's menu, has made of the page since. */
    renew: async () => {
      const before = known.current;
      if (!isOwner || !before) return;
      const kept = await loadShopPage(readAtom(idState));
      // A save that has begun meanwhile joins the two itself.
      const isNews = kept && kept.savedAt !== before.savedAt && known.current === before && !isUnderWay.current;
      if (isNews) take(before, kept);
    },
  };
}

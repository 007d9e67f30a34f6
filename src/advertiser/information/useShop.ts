/*
 * Loads the shop, holds the advertiser's edits over it and saves them. `before` is both the sign
 * that editing is on and the state that cancel returns to. Edits touch `current` or `newLogo` and
 * leave `saved` alone, so the difference between them tells what is unsent; that difference is
 * mirrored into an atom, from which the next load lays it over the shop again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { currentSession, hasEnded } from '@/core/http/session';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { useGuardedChanges } from '@/ui/useGuardedChanges';
import { useOnce } from '@/ui/useOnce';
import { findLeftBehind, offerToMove } from './movedEvents';
import { pickShopLogo } from './pickShopLogo';
import { changesOf, findFault, type Shop, type ShopInformation, withChanges } from './shopInformation';
import { loadShop, type NoShop, saveShop } from './shopRequests';

/**
 * The logo is looked at apart, since changesOf compares just the saved and current information.
 */
const hasChanged = (shop: Shop) =>
  shop.newLogo !== null || Object.values(changesOf(shop)).some((value) => value !== null);

/** An owner whose login ended while they changed their shop finds here what they had changed. */
const unsentState = atom<ReturnType<typeof changesOf> | null>({ lasts: 'member', default: null });

export const isShop = (found: Shop | NoShop | null): found is Shop => found !== null && 'source' in found;

/** The advertiser's shop as this screen shows and changes it, `comesToEdit` from the start. */
export function useShop(myId: MemberId, comesToEdit: boolean) {
  /** Null while it is on its way. */
  const [shop, setShop] = useState<Shop | NoShop | null>(null);
  /** As it was shown when the advertiser began to change it. */
  const [before, setBefore] = useState<Shop | null>(null);
  const { run, isWaiting: isSaving } = useOnce();
  const navigation = useNavigation();
  const loader = useLoader((found: Shop | NoShop) => {
    // The shop goes into `before` without the unsent changes, so cancelling drops them too.
    const unsent = readAtom(unsentState);
    setShop(isShop(found) && unsent ? withChanges(found, unsent) : found);
    if ((comesToEdit || unsent) && isShop(found)) setBefore(found);
  });

  const load = () => {
    setShop(null);
    void loader.load('', () => loadShop(myId));
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  useWhileInFront(() => {
    // The member may have come from registering it.
    if (shop && 'why' in shop && shop.why === 'unregistered') load();
  });

  const change = (changes: Partial<ShopInformation>) =>
    setShop((now) => (isShop(now) ? { ...now, current: { ...now.current, ...changes } } : now));

  const changeLogo = async () => {
    const newLogo = await pickShopLogo();
    // Picking takes a while, so the logo is laid over the shop as it is by then, not as it was at
    // the press.
    if (newLogo) setShop((now) => (isShop(now) ? { ...now, newLogo } : now));
  };

  const cancel = () => {
    setShop(before);
    setBefore(null);
  };

  const save = () =>
    run(async (wait) => {
      if (!isShop(shop)) return;
      const fault = findFault(shop);
      if (fault) return tell(fault.title, fault.message);
      if (!hasChanged(shop)) {
        setBefore(null);
        return tell('저장할 변경사항이 없습니다.', '수정한 항목이 있으면 저장할 수 있습니다.');
      }
      const saved = await wait(saveShop(myId, shop));
      // A text is the reason for the failure. Editing stays on and the changes stay in place.
      if (typeof saved === 'string') return tell('정보 수정', saved);
      setShop(saved);
      setBefore(null);
      // `shop` is still the one from before the save, with the old information in `saved` and the
      // new in `current`.
      const left = await wait(findLeftBehind(shop));
      return left?.length === 0 ? tell('정보 수정', '광고주 정보가 저장되었습니다.') : offerToMove(navigation, left);
    });

  const hasChanges = before !== null && isShop(shop) && hasChanged(shop);
  useEffect(() => {
    // Nothing is written while the shop is loading or missing. Otherwise the first render would
    // wipe the changes before the loader could read them.
    if (isShop(shop)) writeAtom(unsentState, hasChanges ? changesOf(shop) : null);
  }, [shop, hasChanges]);
  useEffect(() => {
    // The session is the one from when the page opened. Leaving while it still holds discards the
    // unsent changes; if it has ended, they stay for the next login.
    const session = currentSession();
    return () => {
      // While a logout is carried out, the page stands there once more for nobody.
      if (session.token && !hasEnded(session)) resetAtom(unsentState);
    };
  }, []);
  useGuardedChanges(hasChanges);

  return {
    shop,
    isEditing: before !== null,
    isSaving,
    hasChanges,
    load,
    edit: () => isShop(shop) && setBefore(shop),
    change,
    changeLogo,
    cancel,
    save,
  };
}

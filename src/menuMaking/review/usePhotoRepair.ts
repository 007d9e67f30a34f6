import { useEffect, useEffectEvent, useRef } from 'react';
import { messageOf } from '@/core/values/messageOf';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { autoFillMenuItemImages, itemsToRepair } from './photoRepair';
import { withChanges } from './reviewedMenu';

/**
 * Looks for a picture for every item that lacks one of its own, once for each name. What its owner has chosen meanwhile
 * stays. Returns what waits until nothing is being looked for, and then says whether the server has fallen silent.
 */
export function usePhotoRepair(
  review: KioskReview,
  change: (next: (review: KioskReview) => KioskReview) => void,
  imageContext: () => Promise<MerchantImageContext>,
): () => Promise<boolean> {
  const tried = useRef(new Set<string>());
  const running = useRef(Promise.resolve(false));
  const menu = review.editableMenuItems;

  const repair = async (wanted: typeof menu) =>
    autoFillMenuItemImages(wanted, menu, await imageContext(), ({ id, imageUri }, picture) =>
      change((now) => {
        const isUnchanged = now.editableMenuItems.some((item) => item.id === id && item.imageUri === imageUri);
        return isUnchanged ? withChanges(now, id, picture) : now;
      }),
    );
  const look = useEffectEvent(() => {
    const keyOf = ({ id, name }: (typeof menu)[number]) => `${id}:${name.trim()}`;
    const wanted = itemsToRepair(menu).filter((item) => !tried.current.has(keyOf(item)));
    if (wanted.length === 0) return;
    for (const item of wanted) tried.current.add(keyOf(item));
    const work = repair(wanted).catch((error) => {
      console.log('[KIOSK_MENU_IMAGE_REPAIR_FAILED]', { count: wanted.length, message: messageOf(error) });
      return false;
    });
    running.current = Promise.all([running.current, work]).then(([, isSilent]) => isSilent);
  });
  useEffect(() => look(), [menu]);

  return () => running.current;
}

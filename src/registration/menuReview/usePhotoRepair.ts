/*
 * Runs the picture search beside the menu review. When the menu changes, `look` picks the items
 * not tried yet and starts `repair`, which writes its finds back through `change`. The searches
 * are gathered in `running`, which the returned function hands out for waiting.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { messageOf } from '@/core/values/messageOf';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { autoFillMenuItemImages, itemsToRepair } from './photoRepair';

/**
 * Looks for a picture for every item that lacks one of its own, once for each name. What its owner has chosen meanwhile
 * stays. Returns what waits until nothing is being looked for.
 */
export function usePhotoRepair(
  review: KioskReview,
  change: (next: (review: KioskReview) => KioskReview) => void,
  imageContext: () => Promise<MerchantImageContext>,
): () => Promise<void> {
  const tried = useRef(new Set<string>());
  const running = useRef<Promise<void>>(Promise.resolve());
  const menu = review.editableMenuItems;

  const repair = async (wanted: typeof menu) => {
    const pictures = await autoFillMenuItemImages(wanted, menu, await imageContext());
    const before = new Map(wanted.map(({ id, imageUri }) => [id, imageUri]));
    change((now) => ({
      ...now,
      editableMenuItems: now.editableMenuItems.map((item) =>
        pictures.has(item.id) && item.imageUri === before.get(item.id) ? { ...item, ...pictures.get(item.id) } : item,
      ),
    }));
  };
  const look = useEffectEvent(() => {
    // A renamed item gets a new key and so another try; spaces around the name make no difference.
    const keyOf = ({ id, name }: (typeof menu)[number]) => `${id}:${name.trim()}`;
    const wanted = itemsToRepair(menu).filter((item) => !tried.current.has(keyOf(item)));
    if (wanted.length === 0) return;
    // Marked before the search begins: its own `change` yields a new menu and runs `look` again,
    // which would otherwise start on the same items.
    for (const item of wanted) tried.current.add(keyOf(item));
    const work = repair(wanted).catch((error) => {
      console.log('[KIOSK_MENU_IMAGE_REPAIR_FAILED]', { count: wanted.length, message: messageOf(error) });
    });
    // Joined to what is already running rather than put in its place, so whoever waits gets both.
    running.current = Promise.all([running.current, work]).then(() => {});
  });
  useEffect(() => look(), [menu]);

  return () => running.current;
}

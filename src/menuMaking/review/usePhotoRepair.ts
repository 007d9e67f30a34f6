import { useEffect, useEffectEvent, useRef } from 'react';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { autoFillMenuItemImages, itemsToRepair } from './photoRepair';
import { withChanges } from './reviewedMenu';

interface FoundPicture {
  item: KioskMenuItem;
  picture: Partial<KioskMenuItem>;
}

function withPicture(review: KioskReview, { item: { id, imageUri }, picture }: FoundPicture): KioskReview {
  const isUnchanged = review.editableMenuItems.some((item) => item.id === id && item.imageUri === imageUri);
  return isUnchanged ? withChanges(review, id, picture) : review;
}

/** Each change draws and saves the whole menu. */
const TOGETHER_MS = 2500;

/** Hands over together what comes within a short time. */
function inGroups<Found>(take: (group: Found[]) => void) {
  let group: Found[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  const hand = () => {
    clearTimeout(timer);
    timer = undefined;
    const taken = group;
    group = [];
    if (taken.length > 0) take(taken);
  };
  return {
    add: (found: Found) => {
      group.push(found);
      timer ??= setTimeout(hand, TOGETHER_MS);
    },
    /** At once, what has come so far. */
    hand,
  };
}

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

  const repair = async (wanted: typeof menu) => {
    const pictures = inGroups<FoundPicture>((group) => change((now) => group.reduce(withPicture, now)));
    const found = (item: KioskMenuItem, picture: Partial<KioskMenuItem>) => pictures.add({ item, picture });
    // An approval that waits for the last ones finds them on the menu.
    return autoFillMenuItemImages(wanted, menu, await imageContext(), found).finally(pictures.hand);
  };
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

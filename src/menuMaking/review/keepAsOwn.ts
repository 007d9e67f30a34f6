import { messageOf } from '@/core/values/messageOf';
import { uniqueBy } from '@/core/values/uniqueBy';
import { basesOf } from '@/kiosk/kioskMenu';
import {
  type KioskReview,
  loadPwaKioskReviewSession,
  ownMenuKey,
  savePwaKioskReviewSession,
} from '@/kiosk/kioskReview';
import { untilKept } from './keepReview';

/**
 * Once approved, a menu is the shop's own, which opens under another key than the photos or the text that it was made
 * from: what its owner has hidden on the way waits there, beside what was hidden before.
 */
export async function keepAsOwn(approved: KioskReview): Promise<void> {
  try {
    await untilKept(ownMenuKey());
    const kept = await loadPwaKioskReviewSession(ownMenuKey());
    const hidden = [...(approved.hiddenItems ?? []), ...(kept?.hiddenItems ?? [])];
    const hiddenItems = uniqueBy(hidden, ({ item }) => item.id);
    const bases = [...((kept && basesOf(kept)) ?? []), ...(basesOf(approved) ?? []).filter(({ isOff }) => isOff)];
    // Corrections that wait there hold on.
    const own = kept && { ...kept, soldThen: uniqueBy(bases, ({ id }) => id) };
    await savePwaKioskReviewSession(ownMenuKey(), { ...(own ?? approved), hiddenItems });
  } catch (error) {
    console.warn('[KIOSK_REVIEW_NOT_SAVED]', messageOf(error));
  }
}

import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { messageOf } from '@/core/values/messageOf';
import { readList, readText } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { ownMenuOf } from '../joinKiosk';
import { isAhead } from '../kioskMenu';
import { inReviewOrder, loadPwaKioskReviewSession, ownMenuKey } from '../kioskReview';
import { readKioskRecord } from './kioskRecord';
import { saleTextOf } from './reviseKiosk';

/** A record that says the same as an earlier one was saved without a correction. */
function correctsNothing(latest: unknown, earlier: readonly unknown[]): boolean {
  const [menus, ...others] = [latest, ...earlier].map((row) => saleTextOf(readKioskRecord(row)?.menus ?? []));
  return others.some((other) => other === menus);
}

/**
 * Where changes of the merchant's menu wait that customers don't see yet. A correction is only held by the phone on which
 * it was made, and the server knows that there is one. Null without any; never fails.
 */
export async function findWaitingChanges(): Promise<'here' | 'elsewhere' | null> {
  try {
    // Who has just saved the menu comes back while the phone still notes it.
    const own = await inReviewOrder(ownMenuKey(), () => loadPwaKioskReviewSession(ownMenuKey()));
    if (own?.kioskJson && isAhead(own)) {
      // Another phone may have saved the same.
      const kiosk = await loadOwnedKioskMenu();
      if (!kiosk || isAhead(ownMenuOf(own, kiosk))) return 'here';
    }
    const { ok, data } = await askQuietly('merchant/kiosk-menu/history', { myId: readAtom(idState), offset: 0 });
    const [latest, ...earlier] = ok ? readList(data, 'records') : [];
    const isCorrection = readText(latest, 'status') === 'pending' && !correctsNothing(latest, earlier);
    return isCorrection && own?.correctedRecord !== readText(latest, 'draftId') ? 'elsewhere' : null;
  } catch (error) {
    console.warn('[KIOSK_CORRECTION]', messageOf(error));
    return null;
  }
}

import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { messageOf } from '@/core/values/messageOf';
import { readList, readText } from '@/core/values/read';
import { loadPwaKioskReviewSession, ownMenuKey } from '../kioskReview';

/**
 * Whether the merchant has corrected their board on another phone and not saved it there: only that phone holds the
 * correction. Never fails.
 */
export async function waitsElsewhere(): Promise<boolean> {
  try {
    const { ok, data } = await askQuietly('merchant/kiosk-menu/history', { myId: readAtom(idState), offset: 0 });
    const [latest] = ok ? readList(data, 'records') : [];
    if (readText(latest, 'status') !== 'pending') return false;
    const own = await loadPwaKioskReviewSession(ownMenuKey());
    return own?.correctedRecord !== readText(latest, 'draftId');
  } catch (error) {
    console.warn('[KIOSK_CORRECTION]', messageOf(error));
    return false;
  }
}

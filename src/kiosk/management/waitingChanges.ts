import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readText } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { ownMenuOf } from '../joinKiosk';
import { isAhead } from '../kioskMenu';
import { inReviewOrder, loadPwaKioskReviewSession, ownMenuKey } from '../kioskReview';
import { readKioskRecord } from './kioskRecord';
import { saleTextOf } from './reviseKiosk';

async function loadRecords(offset: number) {
  const asked = { myId: readAtom(idState), offset };
  const reply = await callServer('merchant/kiosk-menu/history', asked);
  return saidOrFail(reply, 'KIOSK_HISTORY_UNKNOWN');
}

const menusOf = (record: Row) => saleTextOf(readKioskRecord(record)?.menus ?? []);

/** The number of the latest record if its merchant has corrected something there that they haven't confirmed; else null. */
async function findCorrection(): Promise<string | null> {
  let page = await loadRecords(0);
  const [latest] = page.records;
  if (!latest || readText(latest, 'status') !== 'pending') return null;
  // One that says the same as an earlier record, however old that is, was saved without a correction.
  const draftId = readText(latest, 'draftId');
  const isEarlier = (record: Row) => readText(record, 'draftId') !== draftId && menusOf(record) === menusOf(latest);
  for (let offset = 0; !page.records.some(isEarlier); page = await loadRecords(offset)) {
    // A server that names no next page would be asked for the first one for ever.
    if (!page.nextOffset || page.nextOffset <= offset) return draftId;
    offset = page.nextOffset;
  }
  return null;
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
    const corrected = await findCorrection();
    return corrected !== null && corrected !== own?.correctedRecord ? 'elsewhere' : null;
  } catch (error) {
    console.warn('[KIOSK_CORRECTION]', messageOf(error));
    return null;
  }
}

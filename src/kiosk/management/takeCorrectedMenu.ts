import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { recordCreatedTime } from '@/core/values/createdTime';
import { type Row, readRecord, readText } from '@/core/values/read';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { loadPwaKioskReviewSession, ownMenuKey, savePwaKioskReviewSession } from '../kioskReview';
import { readRepresentativeId } from '../ownedKioskBoard';
import { readKioskItem, readKioskItems, readKioskRows } from '../readKioskItem';

/** The board that the merchant has corrected last; null once they have looked through a menu after that. */
export async function findCorrection(lookedThroughAt: number): Promise<Row | null> {
  const { ok, data } = await askQuietly('merchant/kiosk-menu/history', { myId: readAtom(idState), offset: 0 });
  if (!ok || !Array.isArray(data?.records)) throw new Error('SERVER_REVIEW_READ_FAILED');
  const [latest] = data.records;
  const isNews = (recordCreatedTime(latest) ?? 0) > lookedThroughAt;
  return isNews && readText(latest, 'status') === 'pending' ? readRecord(latest, 'kiosk') : null;
}

/**
 * Puts what the merchant has corrected last before them, as changes of the shop's menu that they still have to save. What
 * they have changed there since stays.
 */
export async function takeCorrectedMenu(): Promise<void> {
  const kept = await loadPwaKioskReviewSession(ownMenuKey());
  const correction = await findCorrection(kept?.savedAt ?? 0);
  if (!correction) return;

  const kioskJson = await findOwnedKioskMenu();
  const own = readKioskItems(kioskJson);
  const editableMenuItems = readKioskRows(correction).map((row, place) => {
    const corrected = readKioskItem(row, place, true);
    const { name, unitPrice } = corrected;
    const item = own.find(({ id }) => id === corrected.id);
    return item ? { ...item, name, unitPrice } : corrected;
  });
  const representativeId = readRepresentativeId(kioskJson) || editableMenuItems[0]?.id;
  await savePwaKioskReviewSession(ownMenuKey(), {
    ...{ editableMenuItems, kioskJson, confirmedIndustryKey: kept?.confirmedIndustryKey ?? '' },
    approvedIds: representativeId ? [representativeId] : [],
    hiddenItems: kept?.hiddenItems ?? [],
  });
}

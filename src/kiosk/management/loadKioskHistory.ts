import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks } from '@/core/config/abilities';
import { APIfetch } from '@/core/http/calls';
import { ownedReadFailure } from '@/core/http/ownedReadFailure';
import { readNumber } from '@/core/values/read';
import { type KioskRecord, readKioskRecord } from './kioskRecord';
import { recoverOwnedPendingDrafts } from './pendingDrafts';

export interface HistoryPage {
  /** The newest first. */
  records: KioskRecord[];
  /** Where the next page begins; null after the last. */
  nextOffset: number | null;
  /** Older records may exist that aren't linked to the member. */
  isPartial: boolean;
}

/** What has to be looked into before the history can be read. */
export class HistoryRefusal extends Error {}

/** Records of both, each once. */
export const joinRecords = (known: readonly KioskRecord[], others: readonly KioskRecord[]): KioskRecord[] => [
  ...known,
  ...others.filter(({ draftId }) => !known.some((record) => String(record.draftId) === String(draftId))),
];

/** One page of all that the merchant has made of their order board. Fails when it can't be told. */
export async function loadKioskHistory(offset: number, refreshUnauthorized: boolean): Promise<HistoryPage> {
  const myId = readAtom(idState);
  const options = { silentNetworkAlert: true, refreshUnauthorized };
  const { ok, status, data } = await APIfetch('merchant/kiosk-menu/history', { myId, offset }, options);
  if (!ok || data?.ok !== true || !Array.isArray(data.records)) {
    throw new HistoryRefusal(ownedReadFailure(status, data));
  }
  const records = data.records.map(readKioskRecord).filter((record) => record !== null);
  const pending = offset === 0 && managesKiosks ? await recoverOwnedPendingDrafts(myId) : [];
  return {
    records: joinRecords(records, pending),
    nextOffset: data.hasMore === true ? (readNumber(data, 'nextOffset') ?? 0) : null,
    isPartial: data.completeHistory === false,
  };
}

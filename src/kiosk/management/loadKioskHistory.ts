import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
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
  const options = { refreshUnauthorized };
  const reply = await callServer('merchant/kiosk-menu/history', { myId, offset }, options);
  if (reply.is === 'unknown') throw reply.failure;
  if (reply.is === 'refused') throw new HistoryRefusal(reply.why);
  const { nextOffset, isPartial } = reply.said;
  const records = reply.said.records.map(readKioskRecord).filter((record) => record !== null);
  const pending = offset === 0 && managesKiosks ? await recoverOwnedPendingDrafts(myId) : [];
  return { records: joinRecords(records, pending), nextOffset, isPartial };
}

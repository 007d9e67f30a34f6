import { useAtomValue } from '@/core/atoms/hooks';
import { keptAtom } from '@/core/atoms/kept';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { EventId } from '@/core/records/event';
import { savedRecord } from '@/core/storage/savedRecord';
import { listOf, text } from '@/core/storage/storedShapes';

const { save, load } = savedRecord('@/core/atoms/paidEvents', listOf(text), null, {
  save: 'Save PaidEvents Error',
  load: 'Load PaidEvents Error',
});

/** Longer than any list of events; the oldest are over by then. */
const MOST = 500;

/** What each event's own page has told: the lists that everybody reads don't know their reader. */
const paidEventsState = keptAtom<string[]>({
  key: 'paidEventsState',
  record: '@/core/atoms/paidEvents',
  default: [],
  load,
  save,
  join: (written, stored) => [...new Set([...stored, ...written])],
});

export function notePaid(rmId: EventId, isPaid: boolean): void {
  const id = String(rmId);
  if (readAtom(paidEventsState).includes(id) === isPaid) return;
  writeAtom(paidEventsState, (known) => (isPaid ? [...known, id].slice(-MOST) : known.filter((paid) => paid !== id)));
}

/** Whether the member has had the points of an event that a list shows. */
export const useIsPaid = ({ rmId, isRecvPoint = false }: { rmId?: EventId; isRecvPoint?: boolean }): boolean =>
  useAtomValue(paidEventsState).includes(String(rmId)) || isRecvPoint;

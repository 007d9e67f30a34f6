import { useRef, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskAgain, useAskOnReturn, useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type HistoryPage, HistoryRefusal, joinRecords, loadKioskHistory } from './loadKioskHistory';

type Read = HistoryPage & { offset: number };

const NOTHING: HistoryPage = { records: [], nextOffset: null, isPartial: false };

/** The page that begins there, and those after it until as many records are read as the merchant has open. */
async function readPages(offset: number, open: number, isRenewed: boolean): Promise<Read> {
  let read = await loadKioskHistory(offset, isRenewed);
  for (let from = offset; read.nextOffset !== null && read.nextOffset > from && read.nextOffset < open; ) {
    from = read.nextOffset;
    const next = await loadKioskHistory(from, false);
    read = { ...next, records: joinRecords(read.records, next.records) };
  }
  return { ...read, offset };
}

/** All that the merchant has made of their order board, page by page; anew, as far as it is open, when they return to it. */
export function useKioskHistory() {
  const [history, setHistory] = useState(NOTHING);
  const [status, setStatus] = useState<'loading' | 'ready' | 'error'>('loading');
  /** What the merchant has to look into; empty where it isn't told. */
  const [failure, setFailure] = useState('');
  /** A session that can't be renewed is asked about once, not with every page. */
  const mayRenew = useRef(true);
  const loader = useLoader(({ offset, records, ...page }: Read) => {
    setHistory((known) => ({ ...page, records: offset === 0 ? records : joinRecords(known.records, records) }));
    setStatus('ready');
  });

  const read = async (offset: number, isSeen = true) => {
    if (isSeen) {
      setStatus('loading');
      setFailure('');
    }
    const isRenewed = mayRenew.current;
    mayRenew.current = false;
    try {
      await loader.load(String(offset), () => readPages(offset, history.records.length, isRenewed));
    } catch (error) {
      console.warn('[KIOSK_HISTORY]', messageOf(error));
      setFailure(error instanceof HistoryRefusal ? error.message : '');
      setStatus('error');
    }
  };
  useAskOnReturn(String(useAtomValue(idState)), (isSeen) => {
    // What is there lacks nothing, whatever else got lost.
    if (isSeen) void read(0);
  });
  useAskAgain(status === 'error', () => void read(0, false));

  return {
    ...history,
    status,
    failure,
    reload: () => void read(0),
    /** The next page or, after the last or a failure, the first one again. */
    readOn: () => {
      if (status === 'error') mayRenew.current = true;
      void read(status === 'error' ? 0 : (history.nextOffset ?? 0));
    },
  };
}

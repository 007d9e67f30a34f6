import { useRef, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type HistoryPage, HistoryRefusal, joinRecords, loadKioskHistory } from './loadKioskHistory';

type Read = HistoryPage & { offset: number };

const NOTHING: HistoryPage = { records: [], nextOffset: null, isPartial: false };

/** All that the merchant has made of their order board, page by page; the first anew whenever they come to see it. */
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
      await loader.load(String(offset), async () => ({ offset, ...(await loadKioskHistory(offset, isRenewed)) }));
    } catch (error) {
      console.warn('[KIOSK_HISTORY]', messageOf(error));
      setFailure(error instanceof HistoryRefusal ? error.message : '');
      setStatus('error');
    }
  };
  useAskOnReturn(String(useAtomValue(idState)), (isSeen) => void read(0, isSeen));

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

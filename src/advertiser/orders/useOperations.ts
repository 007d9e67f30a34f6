/*
 * Holds the state behind the board: it reads the records when the board opens or is refreshed, and
 * moves the selected one a step on. The effect resets everything before each read, so nothing of
 * an earlier adapter or opening stays on show. A change reaches the list only after `changeStatus`
 * has accepted the server's answer.
 */
import { useEffect, useState } from 'react';
import { useLoader } from '@/core/loading';
import { useOnceAtATime } from '@/ui/useOnce';
import {
  changeStatus,
  type MerchantOperationRecord,
  type MerchantOperationsAdapter,
  nextOperationAction,
  readOperations,
} from './operations';

export type LoadStatus = 'unconfigured' | 'loading' | 'ready' | 'error';

/** The records of the board while it is open, and the change of one at a time. */
export function useOperations(visible: boolean, adapter: MerchantOperationsAdapter | undefined) {
  const [status, setStatus] = useState<LoadStatus>('unconfigured');
  const [records, setRecords] = useState<MerchantOperationRecord[]>([]);
  const [selectedId, select] = useState<string | null>(null);
  const [message, setMessage] = useState('');
  const [refreshes, setRefreshes] = useState(0);
  const loader = useLoader((read: MerchantOperationRecord[]) => {
    setRecords(read);
    setStatus('ready');
  });

  useEffect(() => {
    select(null);
    setRecords([]);
    setMessage('');
    if (!visible) return;
    const list = adapter?.list;
    if (!list) {
      setStatus('unconfigured');
      return;
    }
    setStatus('loading');
    loader.load(String(refreshes), () => readOperations(list)).catch(() => setStatus('error'));
    return () => loader.forget();
  }, [visible, adapter, refreshes]);

  // Only the id is kept as state. After a change the lookup finds the replaced record, and
  // `action` becomes its next step.
  const selected = records.find(({ id }) => id === selectedId);
  const action = selected ? nextOperationAction(selected) : null;
  const update = adapter?.updateAndReadback;

  const [advance, isBusy] = useOnceAtATime(async () => {
    if (!selected || !action || !update) return;
    setMessage('');
    try {
      const changed = await changeStatus(update, selected, action.status);
      // Works on the current list, not the one from when the change began; if that was emptied
      // meanwhile, nothing is added.
      setRecords((current) => current.map((record) => (record.id === changed.id ? changed : record)));
      setMessage('변경 상태를 서버에서 다시 확인했습니다.');
    } catch {
      // The record keeps its old status on the screen, since the server may or may not have made
      // the change.
      setMessage('변경 확인에 실패했어요. 완료 처리하지 않았습니다. 새로고침 후 다시 확인하세요.');
    }
  });

  return {
    status,
    records,
    selected,
    select,
    action,
    canAdvance: Boolean(update) && !isBusy,
    advance,
    isBusy,
    message,
    // The count is a dependency of the effect, so raising it reads again, and also clears the
    // selection and message.
    refresh: () => setRefreshes((count) => count + 1),
  };
}

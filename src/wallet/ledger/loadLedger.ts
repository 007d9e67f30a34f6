import { APIfetchAbort } from '@/core/http/calls';
import { extractList } from '@/core/http/lists';
import type { TimeLimit } from '@/core/http/request';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { WithdrawLogRow } from '@/core/wire/rest/points';
import { type LedgerEntry, newestFirst, paymentEntry, pointEntry, useEntry, withdrawalEntry } from './ledgerRows';

type History =
  | 'loadPointLog'
  | 'loadRecentPointLog'
  | 'loadWithdrawLog'
  | 'loadRecentWithdrawLog'
  | 'loadPaymentHistory'
  | 'loadUseHistory';

/** Fails unless the server has answered with a list: none at all would look like "nothing was ever paid". */
async function loadRows<Row>(path: History, list: string, signal?: AbortSignal, limit?: TimeLimit): Promise<Row[]> {
  const { status, data } = await APIfetchAbort(path, {}, signal, limit);
  const rows = status === httpStatusCode.SUCCESS ? extractList(data, [list]) : null;
  if (!rows) throw new Error(`${path} ${status}`);
  return rows.filter(isRow) as Row[];
}

export const history =
  <Row>(path: History, list: string, entryOf: (row: Row) => LedgerEntry) =>
  async (signal?: AbortSignal): Promise<LedgerEntry[]> =>
    (await loadRows<Row>(path, list, signal)).map(entryOf);

/** Every withdrawal that the server knows of, as it tells them. */
export const loadWithdrawLog = (limit: TimeLimit) =>
  loadRows<WithdrawLogRow>('loadWithdrawLog', 'withdrawLog', undefined, limit);

const loadCredits = history('loadPointLog', 'pointLog', pointEntry);
export const loadPoints = async (signal?: AbortSignal) => newestFirst(await loadCredits(signal));
export const loadWithdrawals = history('loadWithdrawLog', 'withdrawLog', withdrawalEntry);
export const loadPayments = history('loadPaymentHistory', 'paymentHistory', paymentEntry);
export const loadUses = history('loadUseHistory', 'useHistory', useEntry);

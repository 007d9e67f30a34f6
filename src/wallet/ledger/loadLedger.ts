import { callServer } from '@/core/http/callServer';
import type { TimeLimit } from '@/core/http/request';
import type { SaidBy } from '@/core/wire/rules';
import { type LedgerEntry, newestFirst, paymentEntry, pointEntry, useEntry, withdrawalEntry } from './ledgerRows';

type History =
  | 'loadPointLog'
  | 'loadRecentPointLog'
  | 'loadWithdrawLog'
  | 'loadRecentWithdrawLog'
  | 'loadPaymentHistory'
  | 'loadUseHistory';

type RowOf<Path extends History> = SaidBy<Path>[number];

/**
 * Null where the server gives no such list, which it may do where it would be empty. Fails when it is in trouble: none at
 * all would look like "nothing was ever paid".
 */
async function loadRows<Path extends History>(path: Path, signal: AbortSignal | null = null, limit?: TimeLimit) {
  const reply = await callServer(path, {}, { ...limit, signal });
  if (reply.is === 'refused') return null;
  if (reply.is !== 'done') throw new Error(`${path} unknown`);
  return reply.said as RowOf<Path>[];
}

export const history =
  <Path extends History>(path: Path, entryOf: (row: RowOf<Path>) => LedgerEntry) =>
  async (signal?: AbortSignal): Promise<LedgerEntry[]> =>
    ((await loadRows(path, signal)) ?? []).map(entryOf);

/** Every withdrawal that the server knows of, as it tells them. */
export const loadWithdrawLog = (limit: TimeLimit) => loadRows('loadWithdrawLog', null, limit);

const loadCredits = history('loadPointLog', pointEntry);
export const loadPoints = async (signal?: AbortSignal) => newestFirst(await loadCredits(signal));
export const loadWithdrawals = history('loadWithdrawLog', withdrawalEntry);
export const loadPayments = history('loadPaymentHistory', paymentEntry);
export const loadUses = history('loadUseHistory', useEntry);

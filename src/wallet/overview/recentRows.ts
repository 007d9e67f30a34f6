import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { isoToAppUseTime } from '@/core/values/dates';
import { thousandsSeparator } from '@/core/values/money';
import { numberOf, textOf } from '@/core/values/read';
import type { PointLogRow, WithdrawLogRow } from '@/core/wire/rest/points';
import type { SaidBy } from '@/core/wire/rules';
import { setLogPoint, setLogTitle, withdrawTypeToKorean } from '../ledger/ledgerRows';

const SHOWN = 3;

export interface RecentRow {
  /** Tells it from the others of its list. */
  id: string;
  title: string;
  date: string;
  amount: string;
}

const dateText = (...times: unknown[]): string => times.map(isoToAppUseTime).find(Boolean) ?? '날짜 정보 없음';

const recentCredit = (row: PointLogRow, place: number): RecentRow => ({
  id: textOf(row.id) || `${place}`,
  title: setLogTitle(row),
  date: dateText(row.rdatetime, row.reg_dt),
  amount: `+${thousandsSeparator(setLogPoint(row))} P`,
});

const recentWithdrawal = (row: WithdrawLogRow, place: number): RecentRow => ({
  id: textOf(row.id) || `${place}`,
  title: ['출금 요청', withdrawTypeToKorean(row.state)].filter(Boolean).join(' · '),
  date: dateText(row.reg_dt, row.datetime),
  amount: `-${thousandsSeparator(numberOf(row.wd_point ?? row.point) ?? 0)} P`,
});

/** The card says itself that it has no rows to show. */
async function loadFirst<Path extends 'loadRecentPointLog' | 'loadRecentWithdrawLog'>(path: Path) {
  const reply = await callServer(path, { myId: readAtom(idState) });
  if (reply.is !== 'done') throw new Error(`${path} unknown`);
  return reply.said.slice(0, SHOWN) as SaidBy<Path>;
}

export const loadRecentCredits = async (): Promise<RecentRow[]> =>
  (await loadFirst('loadRecentPointLog')).map(recentCredit);

export const loadRecentWithdrawals = async (): Promise<RecentRow[]> =>
  (await loadFirst('loadRecentWithdrawLog')).map(recentWithdrawal);

import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { isoToAppUseTime } from '@/core/values/dates';
import { thousandsSeparator } from '@/core/values/money';
import { isRow, numberOf, textOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { PointLogRow, WithdrawLogRow } from '@/core/wire/rest/points';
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
function firstRows<Row>(status: number, rows: Row[] | undefined, code: string): Row[] {
  if (status !== httpStatusCode.SUCCESS) throw new Error(`${code}_LOAD_FAILED`);
  if (!Array.isArray(rows)) throw new Error(`${code}_CONTRACT`);
  return rows.filter(isRow).slice(0, SHOWN) as Row[];
}

export async function loadRecentCredits(): Promise<RecentRow[]> {
  const { status, data } = await askQuietly('loadRecentPointLog', { myId: readAtom(idState) });
  return firstRows(status, data?.pointLog, 'POINT_HISTORY').map(recentCredit);
}

export async function loadRecentWithdrawals(): Promise<RecentRow[]> {
  const { status, data } = await askQuietly('loadRecentWithdrawLog', { myId: readAtom(idState) });
  return firstRows(status, data?.withdrawLog, 'WITHDRAW_HISTORY').map(recentWithdrawal);
}

import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isoToAppUseDate, toValidDate } from '@/core/values/dates';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { numberOf, textOf } from '@/core/values/read';
import type { PaymentHistoryRow, UseHistoryRow } from '@/core/wire/rest/advertising';
import type { PointLogRow, WithdrawLogRow } from '@/core/wire/rest/points';

/** One line of any of the money histories, ready to be shown. */
export interface LedgerEntry {
  title: string;
  amount: string;
  /** Null where the server doesn't say. */
  at: Date | null;
  note: string;
  /** The payment whose deposit is still awaited; its line leads to the account. */
  awaitedPayment?: string;
}

const CREDIT_KINDS = new Map([
  ['CPS', '미르보 발신'],
  ['CPR', '미르보 수신'],
  ['VIEW', '페이지 보기'],
]);
const UNDER_WAY = 'new';
const WITHDRAWAL_STATES = new Map([
  [UNDER_WAY, '예정'],
  ['no', '거부'],
  ['ok', '완료'],
]);

export const billingTypeToKorean = (kind: unknown): string => CREDIT_KINDS.get(textOf(kind)) ?? '이벤트 참여';

/** Whether it hasn't reached the member's bank yet. */
export const isUnderWay = ({ state }: Pick<WithdrawLogRow, 'state'>): boolean => state === UNDER_WAY;

/** Empty for a state that members are told nothing of. */
export const withdrawTypeToKorean = (state: unknown): string => WITHDRAWAL_STATES.get(textOf(state)) ?? '';

export const setLogTitle = (row: PointLogRow): string =>
  textOf(row.ad_title ?? row.rm?.title ?? row.camp_title ?? '제목이 존재하지 않는 광고');

export const setLogPoint = (row: PointLogRow): number =>
  numberOf(row.u_point ?? row.camp_point) ?? POINT_PER_PARTICIPANT;

/** Points that come from no event, such as those for signing up, have neither a code nor an event. */
const creditNote = ({ ad_gb, rm, camp_title }: PointLogRow): string =>
  ad_gb || rm || camp_title ? billingTypeToKorean(ad_gb) : '적립';

export const pointEntry = (row: PointLogRow): LedgerEntry => ({
  title: setLogTitle(row),
  amount: `+ ${thousandsSeparator(setLogPoint(row))}P`,
  at: toValidDate(row.rdatetime ?? row.reg_dt),
  note: creditNote(row),
});

export const withdrawalEntry = (row: WithdrawLogRow): LedgerEntry => ({
  title: `${textOf(row.acct_bank)} ${textOf(row.acct_number)}`,
  amount: `- ${thousandsSeparator(numberOf(row.point) ?? 0)}P`,
  at: toValidDate(row.datetime ?? row.reg_dt),
  note: withdrawTypeToKorean(row.state),
});

/** A payment that came to nothing awaits no deposit. */
const ENDED = new Map([
  ['cancelled', '취소'],
  ['canceled', '취소'],
  ['failed', '실패'],
]);

/** Whether a virtual account still waits for it. */
export const awaitsDeposit = ({ status }: Pick<PaymentHistoryRow, 'status'>): boolean =>
  status !== 'paid' && !ENDED.has(textOf(status));

export function paymentEntry(row: PaymentHistoryRow): LedgerEntry {
  const { updatedAt, status, money, pay_method, imp_uid } = row;
  const method = textOf(pay_method);
  const entry = { title: '광고 패키지 결제', amount: wonText(numberOf(money) ?? 0), at: toValidDate(updatedAt) };
  if (awaitsDeposit(row)) return { ...entry, note: `${method} (입금 정보 확인)`, awaitedPayment: textOf(imp_uid) };
  const end = ENDED.get(textOf(status));
  return { ...entry, note: end ? `${method} (${end})` : method };
}

export const useEntry = ({ datetime, pay_method }: UseHistoryRow): LedgerEntry => ({
  title: '광고 페이지 확인',
  amount: `- ${ADVERTISER_COST_PER_PARTICIPANT}원`,
  at: toValidDate(datetime),
  note: textOf(pay_method),
});

export const newestFirst = (entries: LedgerEntry[]): LedgerEntry[] =>
  [...entries].sort((one, other) => (other.at?.getTime() ?? 0) - (one.at?.getTime() ?? 0));

/** The list in its order, each entry with whether a new day begins with it. */
export function markFirstOfDay(entries: LedgerEntry[]): (LedgerEntry & { firstDay: boolean })[] {
  const days = entries.map(({ at }) => isoToAppUseDate(at));
  return entries.map((entry, place) => ({ ...entry, firstDay: place === 0 || days[place] !== days[place - 1] }));
}

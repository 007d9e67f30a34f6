import { ownedReadFailure } from '@/core/http/ownedReadFailure';
import type { MemberId } from '@/core/records/member';
import { type Row, readFlag, readNumber } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { lists, mustList, type Reply, type RulesOf, says } from '../reply';
import { isOwnedAdvertiserAbsent } from './advertiserStanding';
import type { Call } from './call';
import type { OwnEventRow } from './eventRow';

export type CSLoadRemainingAd = object;

export interface SCLoadRemainingAd {
  remainAd: number;
  totalAd: number;
  /** Credits of a trial, which touch no real money. */
  isolated?: boolean;
}

export interface PaymentHistoryRow {
  updatedAt: string;
  /** "paid", "cancelled" or "failed"; anything else waits for its deposit. */
  status: string;
  money: number;
  pay_method: string;
  /** The payment gateway's own id. */
  imp_uid: string;
}

export interface UseHistoryRow {
  datetime: string;
  pay_method: string;
}

export type CSLoadPaymentHistory = object;

export interface SCLoadPaymentHistory {
  paymentHistory: PaymentHistoryRow[];
}

export type CSLoadUseHistory = object;

export interface SCLoadUseHistory {
  useHistory: UseHistoryRow[];
}

export interface CSLoadMyEventList {
  tag?: string;
  myId?: MemberId;
}

export interface SCLoadMyEventList {
  myEventList: OwnEventRow[];
  reviewSummary: Row;
}

interface AdvertisingCalls {
  loadRemainingAd: Call<CSLoadRemainingAd, SCLoadRemainingAd>;
  loadPaymentHistory: Call<CSLoadPaymentHistory, SCLoadPaymentHistory>;
  loadUseHistory: Call<CSLoadUseHistory, SCLoadUseHistory>;
  loadMyEventList: Call<CSLoadMyEventList, SCLoadMyEventList>;
}

/** In won; null for what the server didn't say. */
export interface AdBudget {
  total: number | null;
  remain: number | null;
  /** Credits of a trial, which touch no real money. */
  isIsolated: boolean;
}

/** An answer without either figure isn't one of no money. */
function readBudget(data: Row): AdBudget | undefined {
  const [total, remain] = [readNumber(data, 'totalAd'), readNumber(data, 'remainAd')];
  return total === null && remain === null ? undefined : { total, remain, isIsolated: readFlag(data, 'isolated') };
}

export const advertisingRules = {
  loadRemainingAd: (answer): Reply<AdBudget> =>
    isOwnedAdvertiserAbsent(answer)
      ? { is: 'done', said: { total: 0, remain: 0, isIsolated: false }, told: '' }
      : says(readBudget)(answer),
  loadPaymentHistory: lists<PaymentHistoryRow>('paymentHistory'),
  loadUseHistory: lists<UseHistoryRow>('useHistory'),
  loadMyEventList: (answer): Reply<(OwnEventRow & Row)[]> => {
    const reply = mustList<OwnEventRow>('myEventList')(answer);
    // Members look after their own records, and so read what has to be looked into.
    const isRead = answer.status === httpStatusCode.SUCCESS;
    return isRead ? reply : { ...reply, told: ownedReadFailure(answer.status, answer.data) };
  },
} satisfies RulesOf<AdvertisingCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AdvertisingCalls {}
}

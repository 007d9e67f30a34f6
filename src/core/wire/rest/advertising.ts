import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import { lists, type RulesOf } from '../reply';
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

export const advertisingRules = {
  loadPaymentHistory: lists<PaymentHistoryRow>('paymentHistory'),
  loadUseHistory: lists<UseHistoryRow>('useHistory'),
} satisfies Partial<RulesOf<AdvertisingCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AdvertisingCalls {}
}

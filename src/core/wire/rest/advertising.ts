import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

export type CSLoadRemainingAd = object;

export interface SCLoadRemainingAd {
  remainAd: number;
  totalAd: number;
}

export type CSLoadPaymentHistory = object;

export interface SCLoadPaymentHistory {
  paymentHistory: Row[];
}

export type CSLoadUseHistory = object;

export interface SCLoadUseHistory {
  useHistory: Row[];
}

export interface CSLoadMyEventList {
  tag?: string;
  myId?: MemberId;
}

export interface SCLoadMyEventList {
  myEventList: Row[];
  reviewSummary: Row;
}

interface AdvertisingCalls {
  loadRemainingAd: Call<CSLoadRemainingAd, SCLoadRemainingAd>;
  loadPaymentHistory: Call<CSLoadPaymentHistory, SCLoadPaymentHistory>;
  loadUseHistory: Call<CSLoadUseHistory, SCLoadUseHistory>;
  loadMyEventList: Call<CSLoadMyEventList, SCLoadMyEventList>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends AdvertisingCalls {}
}

import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

export interface CSMarketEvent {
  event_name: string;
  event_id?: number;
  distance_m?: unknown;
}

export interface CSAdvertiserFunnelEvent {
  myId: MemberId;
  eventName: string;
  /** In won. */
  paidAmount: number | null;
  starterPurchaseCount: number | null;
  totalPayment: number | null;
  funnelCurrent: string;
  funnelNext: string;
  fromPaymentComplete: boolean | null;
}

interface Taken {
  /** False says that the event will never count: sending it again is in vain. Left out where it may count later. */
  ok: boolean;
}

interface AnalyticsCalls {
  'api/log/event': Call<{ events: Row[] }, Taken>;
  'advertiser/funnel-analytics': Call<CSAdvertiserFunnelEvent, Taken>;
  'rewardMarket/rm-analytics': Call<CSMarketEvent, Taken>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends AnalyticsCalls {}
}

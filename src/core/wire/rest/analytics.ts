import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import { byStatus, type RulesOf, saysNo } from '../reply';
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
  /** False says that the event will never count: sending it again is in vain. */
  ok: boolean;
}

interface AnalyticsCalls {
  'api/log/event': Call<{ events: Row[] }, Taken>;
  'advertiser/funnel-analytics': Call<CSAdvertiserFunnelEvent, Taken>;
  'rewardMarket/rm-analytics': Call<CSMarketEvent, Taken>;
}

export const analyticsRules = {
  'rewardMarket/rm-analytics': (answer) => {
    const reply = byStatus()(answer);
    // What is turned down without a plain no may count later, as a visit to an event that is being reviewed.
    return reply.is === 'refused' && !saysNo(answer.data) ? { is: 'unknown', told: reply.told } : reply;
  },
} satisfies Partial<RulesOf<AnalyticsCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AnalyticsCalls {}
}

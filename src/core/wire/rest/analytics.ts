import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, anySuccess, byStatus, type Reply, type RulesOf, saysNo } from '../reply';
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

const isTaken = (answer: Answer): Reply => byStatus()(anySuccess(answer));

export const analyticsRules = {
  // A server without this call doesn't want the events, now or later.
  'api/log/event': ({ status }): Reply =>
    isTaken({ status: status === httpStatusCode.NOTFOUND ? httpStatusCode.SUCCESS : status, data: null }),
  'advertiser/funnel-analytics': isTaken,
  'rewardMarket/rm-analytics': (answer): Reply => {
    const reply = isTaken(answer);
    // What is turned down without a plain no may count later, as a visit to an event that is being reviewed.
    return reply.is === 'refused' && !saysNo(answer.data) ? { is: 'unknown', told: reply.told } : reply;
  },
} satisfies RulesOf<AnalyticsCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AnalyticsCalls {}
}

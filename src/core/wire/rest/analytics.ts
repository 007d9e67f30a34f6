import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, anySuccess, byStatus, NOT_OFFERED, type Reply, type RulesOf, saysNo } from '../reply';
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

/** A server without a call doesn't want its events, now or later, and nobody need wait for it. */
const isTakenOrUnwanted = (answer: Answer): Reply =>
  NOT_OFFERED.includes(answer.status) ? { is: 'done', said: null, told: '' } : isTaken(answer);

export const analyticsRules = {
  'api/log/event': ({ status }): Reply => isTakenOrUnwanted({ status, data: null }),
  'advertiser/funnel-analytics': isTaken,
  'rewardMarket/rm-analytics': (answer): Reply => {
    const reply = isTakenOrUnwanted(answer);
    if (reply.is !== 'refused' || saysNo(answer.data)) return reply;
    // What the server can't read now it never will. Anything else that is turned down without a plain no may count later,
    // as a visit to an event that is being reviewed.
    return answer.status === httpStatusCode.BADREQUEST
      ? { is: 'done', said: null, told: '' }
      : { is: 'unknown', told: reply.told };
  },
} satisfies RulesOf<AnalyticsCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AnalyticsCalls {}
}

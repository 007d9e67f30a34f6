import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import type { AdvertiserRewardStatus } from './loadRewardStatus';

type Standing = Pick<AdvertiserRewardStatus, 'starterPurchaseCount' | 'totalPayment' | 'funnelCurrent' | 'funnelNext'>;

interface Visit extends Partial<Standing> {
  paidAmount?: number;
  fromPaymentComplete?: boolean;
}

/** Tells the server how far an advertiser has come. No caller waits for it, and a lost report harms nothing. */
export function logAdvertiserFunnelEvent(eventName: string, visit: Visit): void {
  const myId = readAtom(idState);
  if (!myId || !sessionToken()) return;
  const body = {
    myId,
    eventName,
    paidAmount: visit.paidAmount ?? null,
    starterPurchaseCount: visit.starterPurchaseCount ?? null,
    totalPayment: visit.totalPayment ?? null,
    funnelCurrent: visit.funnelCurrent ?? '',
    funnelNext: visit.funnelNext ?? '',
    fromPaymentComplete: visit.fromPaymentComplete ?? null,
  };
  void callServer('advertiser/funnel-analytics', body, { timeoutMs: 8000 });
}

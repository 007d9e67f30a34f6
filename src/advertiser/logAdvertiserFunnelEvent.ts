import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { sessionToken } from '@/core/http/session';

interface Visit {
  paidAmount?: number;
  fromPaymentComplete?: boolean;
}

/** Tells the server how far an advertiser has come. Nobody waits for it, and a lost report harms nothing. */
export function logAdvertiserFunnelEvent(eventName: string, { paidAmount, fromPaymentComplete }: Visit): void {
  const myId = readAtom(idState);
  if (!myId || !sessionToken()) return;
  const body = {
    myId,
    eventName,
    paidAmount: paidAmount ?? null,
    starterPurchaseCount: null,
    totalPayment: null,
    funnelCurrent: '',
    funnelNext: '',
    fromPaymentComplete: fromPaymentComplete === true,
  };
  const options = { timeoutMs: 8000, silentNetworkAlert: true, alertContext: 'adv_funnel' };
  APIfetch('advertiser/funnel-analytics', body, options).catch(() => {});
}

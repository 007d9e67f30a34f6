import { isRow, type Row, readText } from '@/core/values/read';
import type { AdPackagePaymentRequest } from './paymentRequest';
import { RETURN_PAGE } from './paymentRequest';

/** What the gateway says at the end: flags, or their texts where they come out of an address. */
export type GatewayPaymentResult = Row;

/** How a checkout ended. `taken`: the card was charged, which the server must confirm. */
export type Ending = { is: 'taken' | 'account'; impUid: string } | { is: 'failed' | 'noAccount' };

/** Anything but a plain success with the payment's id is none: nothing could be confirmed without it. */
export function endingOf(result: GatewayPaymentResult, method: AdPackagePaymentRequest['pay_method']): Ending {
  if (result.success !== true && result.success !== 'true') return { is: 'failed' };
  const impUid = readText(result, 'imp_uid');
  if (method === 'vbank') return impUid ? { is: 'account', impUid } : { is: 'noAccount' };
  return impUid ? { is: 'taken', impUid } : { is: 'failed' };
}

/** The result in the address to which the gateway returns; null for every other address. */
export function resultInAddress(address: string): GatewayPaymentResult | null {
  const [page, query = ''] = address.split('#')[0]?.split('?') ?? [];
  return page === RETURN_PAGE ? Object.fromEntries(new URLSearchParams(query)) : null;
}

/** What the checkout page reports: that it stands, or a result. */
export function readReport(text: string): 'ready' | GatewayPaymentResult | null {
  try {
    const report: unknown = JSON.parse(text);
    if (!isRow(report)) return null;
    return report.ready === true ? 'ready' : report;
  } catch {
    return null;
  }
}

import { OPERATING_COMPANY } from '@/core/config/company';
import { PRODUCTION_API_URL } from '@/core/config/services';
import type { MemberId } from '@/core/records/member';

/** One payment on the second gateway, as the service has prepared it. */
export interface HectoPayment {
  mchtId: string;
  /** Also the path of the gateway's page. */
  method: string;
  trdDt: string;
  trdTm: string;
  mchtTrdNo: string;
  trdAmt: string;
  pktHash: string;
}

export const NEXT_PAGE = `${PRODUCTION_API_URL}/nextUrl`;
export const CANCEL_PAGE = `${PRODUCTION_API_URL}/cancUrl`;

/** The fields in the order in which the gateway wants them. */
export function hectoForm(payment: HectoPayment, packageName: string, memberId: MemberId): string {
  const { mchtId, method, trdDt, trdTm, mchtTrdNo, trdAmt, pktHash } = payment;
  const fields = {
    mchtId,
    method,
    trdDt,
    trdTm,
    mchtTrdNo,
    mchtName: '퀼로라',
    mchtEName: 'Quillora',
    pmtPrdtNm: packageName,
    trdAmt,
    custAcntSumry: OPERATING_COMPANY.name,
    notiUrl: `${PRODUCTION_API_URL}/notiUrl`,
    nextUrl: NEXT_PAGE,
    cancUrl: CANCEL_PAGE,
    pktHash,
    scheme: 'QUILLORA://',
    mchtParam: String(memberId),
  };
  return Object.entries(fields)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
}

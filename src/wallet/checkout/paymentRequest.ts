import { CHECKOUT_PAGE, NO_REPLY_MAIL } from '@/core/config/payment';
import { BILLING_MODE_MONTHLY } from '@/core/constants/adPackages';
import { APP_SCHEME } from '@/core/eventLinks';
import type { MemberId } from '@/core/records/member';
import { AD_PAY_METHOD_CARD, AD_PAY_METHOD_VBANK, type AdPackageSelection } from '../packages/chosenPackage';

type GatewayPayMethod = 'card' | 'vbank';

/** What the payment gateway is asked for, in its own names. */
export interface AdPackagePaymentRequest {
  pg: 'html5_inicis';
  pay_method: GatewayPayMethod;
  display: { card_quota: 1 };
  /** Our number of the order. */
  merchant_uid: string;
  name: string;
  amount: number;
  /** By which the apps of banks bring the member back. */
  app_scheme: string;
  buyer_name: string;
  buyer_tel: string;
  buyer_email: string;
  custom_data: MemberId;
  m_redirect_url: string;
}

export interface Buyer {
  id: MemberId;
  name: string;
  phone: string;
  mail: string;
}

/** Where the gateway's page ends, with the result in the address. */
export const RETURN_PAGE = `${CHECKOUT_PAGE}/return`;

export function mapPayMethodToGateway(method: string): GatewayPayMethod | null {
  if (method === AD_PAY_METHOD_CARD) return 'card';
  return method === AD_PAY_METHOD_VBANK ? 'vbank' : null;
}

/** The gateway insists on a number. */
const NO_PHONE = '01000000000';

export function buildPaymentData(
  { name, balance, billingMode }: AdPackageSelection,
  pay_method: GatewayPayMethod,
  buyer: Buyer,
): AdPackagePaymentRequest {
  return {
    pg: 'html5_inicis',
    pay_method,
    display: { card_quota: 1 },
    merchant_uid: `adpkg_${Date.now()}_${String(buyer.id).trim() || 'guest'}`,
    name: billingMode === BILLING_MODE_MONTHLY ? `퀼로라 Pay 월 정액 · ${name}` : name,
    amount: balance,
    app_scheme: APP_SCHEME,
    buyer_name: buyer.name.trim() || '퀼로라',
    buyer_tel: buyer.phone.trim() || NO_PHONE,
    buyer_email: buyer.mail.trim() || NO_REPLY_MAIL,
    custom_data: buyer.id,
    m_redirect_url: RETURN_PAGE,
  };
}

import { atom } from '@/core/atoms/store';
import type { BillingMode } from '@/core/constants/adPackages';

/** The package that the member is about to pay for. */
export interface AdPackageSelection {
  /** As the payment gateway shows it. */
  name: string;
  /** The price in won. */
  balance: number;
  billingMode: BillingMode;
  /** What is credited, in won of advertising. */
  includedPay: number;
  renewal: 'one-time' | 'manual-monthly';
}

export const advertiserBalanceState = atom<AdPackageSelection | ''>({
  key: 'advertiserBalanceState',
  lasts: 'session',
  default: '',
});
export const advertiserPayMethodState = atom({ key: 'advertiserPayMethodState', lasts: 'session', default: '' });

export const AD_PAY_METHOD_CARD = '통합결제 (카드결제, 간편결제)';
export const AD_PAY_METHOD_VBANK = '가상계좌 (무통장 입금)';

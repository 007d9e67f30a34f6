import type { BillingMode } from '@/core/constants/adPackages';
import type { Coordinate } from '@/core/records/place';
import { atom } from './store';

/** Empty until the access check after login has answered. */
export const isAdvertiserState = atom<boolean | ''>({ key: 'isAdvertiserState', lasts: 'session', default: '' });
/** Shows the reminder to buy advertising again. */
export const isChargeAlramState = atom({ key: 'isChargeAlramState', lasts: 'session', default: false });

export const advertiserBusinessNameState = atom({ key: 'advertiserBusinessNameState', lasts: 'member', default: '' });
export const advertiserAdressState = atom({ key: 'advertiserAdressState', lasts: 'member', default: '' });
export const advertiserDetailAdressState = atom({ key: 'advertiserDetailAdressState', lasts: 'member', default: '' });
export const advertiserCoordinateState = atom<Coordinate | ''>({
  key: 'advertiserCoordinateState',
  lasts: 'member',
  default: '',
});
export const advertiserSidoState = atom({ key: 'advertiserSidoState', lasts: 'member', default: '' });
export const advertiserSigunguState = atom({ key: 'advertiserSigunguState', lasts: 'member', default: '' });
export const advertiserDongState = atom({ key: 'advertiserDongState', lasts: 'member', default: '' });
export const advertiserHomepageUrlState = atom({ key: 'advertiserHomepageUrlState', lasts: 'member', default: '' });
export const advertiserYoutubeUrlState = atom<string[]>({
  key: 'advertiserYoutubeUrlState',
  lasts: 'member',
  default: [],
});
export const advertiserLogoState = atom({ key: 'advertiserLogoState', lasts: 'member', default: '' });
export const advertiserProductImageState = atom({ key: 'advertiserProductImageState', lasts: 'member', default: '' });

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
/** Raised by one to make the advertiser screens ask for the reward status again. */
export const advertiserRewardStatusTickState = atom({
  key: 'advertiserRewardStatusTickState',
  lasts: 'session',
  default: 0,
});

export const AD_PAY_METHOD_CARD = '통합결제 (카드결제, 간편결제)';
export const AD_PAY_METHOD_VBANK = '가상계좌 (무통장 입금)';

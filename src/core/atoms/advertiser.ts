import type { Coordinate } from '@/core/records/place';
import { atom } from './store';

/** Empty until the access check after login has answered. */
export const isAdvertiserState = atom<boolean | ''>({ key: 'isAdvertiserState', default: '' });
/** Shows the reminder to buy advertising again. */
export const isChargeAlramState = atom({ key: 'isChargeAlramState', default: false });

export const advertiserBusinessNameState = atom({ key: 'advertiserBusinessNameState', default: '' });
export const advertiserAdressState = atom({ key: 'advertiserAdressState', default: '' });
export const advertiserDetailAdressState = atom({ key: 'advertiserDetailAdressState', default: '' });
export const advertiserCoordinateState = atom<Coordinate | ''>({ key: 'advertiserCoordinateState', default: '' });
export const advertiserSidoState = atom({ key: 'advertiserSidoState', default: '' });
export const advertiserSigunguState = atom({ key: 'advertiserSigunguState', default: '' });
export const advertiserDongState = atom({ key: 'advertiserDongState', default: '' });
export const advertiserHomepageUrlState = atom({ key: 'advertiserHomepageUrlState', default: '' });
export const advertiserYoutubeUrlState = atom<string[]>({ key: 'advertiserYoutubeUrlState', default: [] });
export const advertiserLogoState = atom({ key: 'advertiserLogoState', default: '' });
export const advertiserProductImageState = atom({ key: 'advertiserProductImageState', default: '' });

export interface ChosenPackage {
  name: string;
  balance: number;
  billingMode?: string;
}

export const advertiserBalanceState = atom<ChosenPackage | ''>({ key: 'advertiserBalanceState', default: '' });
export const advertiserPayMethodState = atom({ key: 'advertiserPayMethodState', default: '' });
/** Raised by one to make the advertiser screens ask for the reward status again. */
export const advertiserRewardStatusTickState = atom({ key: 'advertiserRewardStatusTickState', default: 0 });

export const AD_PAY_METHOD_CARD = '통합결제 (카드결제, 간편결제)';
export const AD_PAY_METHOD_VBANK = '가상계좌 (무통장 입금)';
export const AD_PACKAGE_AMOUNTS = [1000, 5000, 50_000, 100_000];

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
export const advertiserHomepageUrlState = atom({ key: 'advertiserHomepageUrlState', lasts: 'member', default: '' });
export const advertiserYoutubeUrlState = atom<string[]>({
  key: 'advertiserYoutubeUrlState',
  lasts: 'member',
  default: [],
});
export const advertiserLogoState = atom({ key: 'advertiserLogoState', lasts: 'member', default: '' });

/** Raised by one to make the advertiser screens ask for the reward status again. */
export const advertiserRewardStatusTickState = atom({
  key: 'advertiserRewardStatusTickState',
  lasts: 'session',
  default: 0,
});

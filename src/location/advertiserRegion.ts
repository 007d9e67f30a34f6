import { atom } from '@/core/atoms/store';

/** Where the advertiser's shop stands, by the names of province, town and quarter. Nobody reads it yet. */
export const advertiserSidoState = atom({ key: 'advertiserSidoState', lasts: 'member', default: '' });
export const advertiserSigunguState = atom({ key: 'advertiserSigunguState', lasts: 'member', default: '' });
export const advertiserDongState = atom({ key: 'advertiserDongState', lasts: 'member', default: '' });

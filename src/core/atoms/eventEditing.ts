import { atom } from './store';

/** Pictures that the advertiser adds while changing a live event. */
export const eventNewImagesState = atom<string[]>({ key: 'eventNewImagesState', lasts: 'member', default: [] });

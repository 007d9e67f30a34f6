import { atom } from '../atoms/store';

/** Pictures that the advertiser adds while changing a live event. The editor keeps them itself so far. */
export const eventNewImagesState = atom<string[]>({ key: 'eventNewImagesState', lasts: 'member', default: [] });

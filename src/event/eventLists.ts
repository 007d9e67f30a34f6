import { atom } from '@/core/atoms/store';
import type { EventPageModel } from './eventRecord';

// The events are everybody's, their hearts are one member's.

export const rewardMarketEventListState = atom<EventPageModel[]>({
  key: 'rewardMarketEventListState',
  lasts: 'session',
  default: [],
});
/** Live posts of the neighbourhood: notices, gatherings, introductions. */
export const communityEventListState = atom<EventPageModel[]>({
  key: 'communityEventListState',
  lasts: 'session',
  default: [],
});

import { atom } from '@/core/atoms/store';
import type { EventPageModel } from './eventRecord';

export const rewardMarketEventListState = atom<EventPageModel[]>({
  key: 'rewardMarketEventListState',
  lasts: 'app',
  default: [],
});
/** Live posts of the neighbourhood: notices, gatherings, introductions. */
export const communityEventListState = atom<EventPageModel[]>({
  key: 'communityEventListState',
  lasts: 'app',
  default: [],
});
export const electionPromoEventListState = atom<EventPageModel[]>({
  key: 'electionPromoEventListState',
  lasts: 'app',
  default: [],
});
export const tagEventListState = atom<Record<string, EventPageModel[]>>({
  key: 'tagEventListState',
  lasts: 'app',
  default: {},
});
export const eventListState = atom<EventPageModel[]>({ key: 'eventListState', lasts: 'app', default: [] });

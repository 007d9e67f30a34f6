import { atom } from '@/core/atoms/store';
import type { Row } from '@/core/values/read';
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

/** A candidate's promotion as the server lists it; a registration is filled from it. */
export type ElectionInventoryRow = Row & { rmId: string; isFavor: boolean };

/** The promotions of the race and the region that the member looked at last. */
export const electionPromoEventListState = atom<ElectionInventoryRow[]>({
  key: 'electionPromoEventListState',
  lasts: 'session',
  default: [],
});

import type { TabLabel } from '@/core/constants/tabs';
import { atom } from './store';

/**
 * What the member picked out of the market's shops. It outlives the list, so that a look at a shop, another tab or
 * another town takes none of it away; only the page starts anew.
 */
export const rewardMarketChoiceState = atom({
  key: 'rewardMarketChoiceState',
  lasts: 'session',
  default: { chip: 'all', search: '', page: 1 },
});

/** Raised by one to make the reward-market lists load again. */
export const rewardMarketListRefreshNonceState = atom({
  key: 'rewardMarketListRefreshNonceState',
  lasts: 'app',
  default: 0,
});

export interface DiscoveryFilter {
  advertiserId: string | number | null;
  businessName: string | null;
  intent: 'events' | 'shops' | 'news' | null;
}

export const rewardMarketDiscoveryFilterState = atom<DiscoveryFilter>({
  key: 'rewardMarketDiscoveryFilterState',
  lasts: 'app',
  default: { advertiserId: null, businessName: null, intent: null },
});

/** A review of an event that the member put aside while writing. */
export const eventShareDraftState = atom<{ review: string; images: string[] }>({
  key: 'eventShareDraftState',
  lasts: 'session',
  default: { review: '', images: [] },
});

/** The label of a tab that Home is asked to show. */
export const homeTabSwitchRequestState = atom<TabLabel | null>({
  key: 'homeTabSwitchRequestState',
  lasts: 'app',
  default: null,
});
export const lastRegisteredRmIdState = atom<string | number | null>({
  key: 'lastRegisteredRmIdState',
  lasts: 'app',
  default: null,
});

import type { TabLabel } from '@/core/constants/tabs';
import { atom, writeAtom } from './store';

/** The reward market's lists load again whenever it changes: see `refreshMarketLists`. */
export const rewardMarketListRefreshNonceState = atom({
  key: 'rewardMarketListRefreshNonceState',
  lasts: 'app',
  default: 0,
});

/** What they brought holds so long for a member who returns, unless something has changed it. */
export const MARKET_LISTS_HOLD_MS = 60_000;

export const refreshMarketLists = (): void => writeAtom(rewardMarketListRefreshNonceState, (nonce) => nonce + 1);

/** What the member came for, and whose they want to see; picked on the region page, shown by the market. */
export interface DiscoveryFilter {
  advertiserId: string | number | null;
  businessName: string | null;
  intent: 'events' | 'shops' | 'news' | null;
}

export const rewardMarketDiscoveryFilterState = atom<DiscoveryFilter>({
  key: 'rewardMarketDiscoveryFilterState',
  lasts: 'session',
  default: { advertiserId: null, businessName: null, intent: null },
});

/** The label of a tab that Home is asked to show. */
export const homeTabSwitchRequestState = atom<TabLabel | null>({
  key: 'homeTabSwitchRequestState',
  lasts: 'app',
  default: null,
});

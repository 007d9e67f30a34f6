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

export type NewsTopic = '새로운 발견' | '회사·제품' | '생활·행사' | '공식 정보';

/** Which of the neighbourhood's news the member looks at, or is led to. */
export const newsTopicState = atom<NewsTopic>({ key: 'newsTopicState', lasts: 'session', default: '새로운 발견' });

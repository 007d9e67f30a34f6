import { contents } from '@/core/constants/tabs';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { MerchantDiscoveryRow } from './merchants/merchantRow';

/** What each of them is opened with. */
interface MarketRoutes {
  RewardMarketEventList: undefined;
  MerchantDiscoveryDetail: { shop: MerchantDiscoveryRow };
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends MarketRoutes {}
}

export const routes: FeatureRoutes<MarketRoutes> = {
  RewardMarketEventList: {
    screen: lazy(() => import('./RewardMarketEventListScreen')),
    underTab: contents.rewardMarket,
    // The same market as in the tab.
    address: () => ['Home', { initialTab: contents.rewardMarket }],
  },
  MerchantDiscoveryDetail: {
    screen: lazy(() => import('./merchants/MerchantDiscoveryDetailScreen')),
    presentation: 'slide',
  },
};

export const tabs: FeatureTabs<'RewardMarketTab'> = {
  RewardMarketTab: {
    body: lazy(() => import('./RewardMarketTab')),
    inBar: { label: '보상마켓', shortLabel: '보상', icon: 'card-giftcard', stack: 'reward-market' },
  },
};

/*
 * Declares the market's two screens and its tab for the app's navigation. Each component is loaded
 * through its own import, and both screens share the market tab as their address.
 */
import { contents } from '@/core/constants/tabs';
import { lazy } from '@/ui/lazy';
import type { Destination, FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { MerchantDiscoveryRow } from './merchants/merchantRow';

/** What each of them is opened with. */
interface MarketRoutes {
  RewardMarketEventList: undefined;
  /**
   * The whole row is handed over, so whoever opens the page must already hold it; an id won't do.
   */
  MerchantDiscoveryDetail: { shop: MerchantDiscoveryRow };
}

/**
 * Merges these names into the app's shared list of routes, so that navigation elsewhere is checked
 * against their parameters.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends MarketRoutes {}
}

/** The market stands there as well, and has the shops. */
const marketTab = (): Destination => ['Home', { initialTab: contents.rewardMarket }];

export const routes: FeatureRoutes<MarketRoutes> = {
  RewardMarketEventList: {
    screen: lazy(() => import('./RewardMarketEventListScreen')),
    underTab: contents.rewardMarket,
    address: marketTab,
  },
  MerchantDiscoveryDetail: {
    screen: lazy(() => import('./merchants/MerchantDiscoveryDetailScreen')),
    presentation: 'slide',
    address: marketTab,
  },
};

export const MarketTab = lazy(() => import('./RewardMarketTab'));

export const tabs: FeatureTabs<'RewardMarketTab'> = {
  RewardMarketTab: {
    body: MarketTab,
    inBar: { label: '보상마켓', shortLabel: '보상', icon: 'card-giftcard', stack: 'reward-market' },
  },
};

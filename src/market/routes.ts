import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  RewardMarketEventList: lazy(() => import('./RewardMarketEventListScreen')),
  MerchantDiscoveryDetail: lazy(() => import('./merchants/MerchantDiscoveryDetailScreen')),
};

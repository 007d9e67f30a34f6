import { lazy } from 'react';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  RewardMarketEventList: lazy(() => import('./RewardMarketEventListScreen')),
  MerchantDiscoveryDetail: lazy(() => import('./merchants/MerchantDetailScreen')),
};

import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';

/** What each of them is opened with. */
interface CommunityRoutes {
  InformationHubList: { category?: string; title?: string } | undefined;
  InformationHubDetail: undefined;
  BenefitCampaign: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends CommunityRoutes {}
}

export const routes: FeatureRoutes<CommunityRoutes> = {
  InformationHubList: {},
  InformationHubDetail: {},
  BenefitCampaign: {},
};

export const tabs: FeatureTabs<'BenefitTab' | 'ElectionPromoMarketTab' | 'InfoHubTabBody' | 'LocalCommunityTab'> = {
  BenefitTab: { header: 'title' },
  ElectionPromoMarketTab: { body: lazy(() => import('./region/ElectionPromoMarketTab')) },
  InfoHubTabBody: { header: 'shortcut' },
  LocalCommunityTab: {
    body: lazy(() => import('./region/LocalCommunityTab')),
    inBar: { label: '지역소통', shortLabel: '동네', icon: 'how-to-vote', stack: 'local-community' },
  },
};

import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { BenefitCampaignRow } from './benefits/benefitCampaign';

/** What each of them is opened with. */
interface CommunityRoutes {
  InformationHubList: { category?: string; title?: string } | undefined;
  InformationHubDetail: { rmId?: EventId } | undefined;
  BenefitCampaign: { campaign: BenefitCampaignRow };
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends CommunityRoutes {}
}

export const routes: FeatureRoutes<CommunityRoutes> = {
  InformationHubList: {
    screen: lazy(() => import('./information/InformationHubListScreen')),
    address: { query: { category: /^\w{1,20}$/, title: /^.{1,20}$/ } },
  },
  InformationHubDetail: {
    screen: lazy(() => import('./information/InformationHubDetailScreen')),
    address: { query: { rmId: /^\d{1,12}$/ }, needs: 'rmId', beneath: ['InformationHubList'] },
  },
  BenefitCampaign: { screen: lazy(() => import('./benefits/BenefitCampaignScreen')) },
};

export const tabs: FeatureTabs<'BenefitTab' | 'ElectionPromoMarketTab' | 'InfoHubTabBody' | 'LocalCommunityTab'> = {
  BenefitTab: { body: lazy(() => import('./benefits/BenefitTab')), header: 'title' },
  ElectionPromoMarketTab: { body: lazy(() => import('./region/ElectionPromoMarketTab')) },
  InfoHubTabBody: { body: lazy(() => import('./information/InformationHubHome')), header: 'shortcut' },
  LocalCommunityTab: {
    body: lazy(() => import('./region/LocalCommunityTab')),
    inBar: { label: '지역소통', shortLabel: '동네', icon: 'how-to-vote', stack: 'local-community' },
  },
};

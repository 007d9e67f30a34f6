import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface CommunityRoutes {
  InformationHubList: undefined;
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

import { joinCompany } from '@/registration/parts/companyPart';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';

interface CompanyRoutes {
  CompanyRewardKiosk: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends CompanyRoutes {}
}

joinCompany(async () => (await import('./companyPart')).companyPart);

export const routes: FeatureRoutes<CompanyRoutes> = {
  CompanyRewardKiosk: {
    screen: lazy(() => import('./application/CompanyRewardKiosk')),
    presentation: 'slide',
    address: 'beneath',
  },
};

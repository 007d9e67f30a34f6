import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface MenuRoutes {
  EventAdd0_5Analyze: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends MenuRoutes {}
}

export const routes: FeatureRoutes<MenuRoutes> = {
  EventAdd0_5Analyze: { presentation: 'funnel' },
};

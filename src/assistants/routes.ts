import { type EventAddRouteParams, ORIGIN_QUERY } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface AssistantsRoutes {
  AdvertiserAgentScreen: EventAddRouteParams | undefined;
  EventAddHybridInput: EventAddRouteParams | undefined;
  AIEventGenerate: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends AssistantsRoutes {}
}

export const routes: FeatureRoutes<AssistantsRoutes> = {
  AdvertiserAgentScreen: { presentation: 'slide' },
  EventAddHybridInput: { presentation: 'funnel', address: { query: ORIGIN_QUERY } },
  AIEventGenerate: { presentation: 'fromBottom' },
};

/*
 * Registers the screens and the tab of the assistants with the app's navigation. Each is imported
 * through lazy, and a single interface types both the table here and the app-wide routes.
 */
import { lazy } from '@/ui/lazy';
import { type EventAddRouteParams, ORIGIN_QUERY } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { AdvertiserAgentRouteParams } from './agent/routeParams';

/** What each of them is opened with. */
interface AssistantsRoutes {
  /**
   * The undefined in each entry lets a screen be opened without parameters.
   */
  AdvertiserAgentScreen: AdvertiserAgentRouteParams | undefined;
  EventAddHybridInput: EventAddRouteParams | undefined;
  AIEventGenerate: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  // Declaration merging adds these names to AppRoutes, so their parameters are typed wherever that
  // interface is used.
  interface AppRoutes extends AssistantsRoutes {}
}

/**
 * Only the two EventAddRouteParams screens have an address, with ORIGIN_QUERY as its query.
 */
export const routes: FeatureRoutes<AssistantsRoutes> = {
  AdvertiserAgentScreen: { screen: lazy(() => import('./agent/AdvertiserAgentScreen')), presentation: 'slide' },
  EventAddHybridInput: {
    screen: lazy(() => import('./hybrid/EventAddHybridInputScreen')),
    presentation: 'funnel',
    address: { query: ORIGIN_QUERY },
  },
  AIEventGenerate: {
    screen: lazy(() => import('./generation/AIEventGenerateScreen')),
    presentation: 'fromBottom',
    address: { query: ORIGIN_QUERY },
  },
};

export const tabs: FeatureTabs<'AiChatbotTab'> = {
  AiChatbotTab: {
    body: lazy(() => import('./AiChatbotTab')),
    inBar: { label: 'AI 챗봇', shortLabel: 'AI', icon: 'smart-toy', stack: 'consumer-ai' },
    header: 'title',
  },
};

/*
 * Registers the start page of menu making, its photo intake and its review with the app's
 * navigation. `lazy` wraps a dynamic import for each, so naming a route here doesn't load its
 * screen. The interface merged into `AppRoutes` ties route names to their params, which may be
 * undefined, so a screen has to cope with none.
 */
import { lazy } from '@/ui/lazy';
import { type EventAddRouteParams, MENU_STEPS, ORIGIN_QUERY } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface MenuMakingRoutes {
  EventAdd0Complete: EventAddRouteParams | undefined;
  EventAdd0_5: EventAddRouteParams | undefined;
  EventAdd0_5Analyze: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends MenuMakingRoutes {}
}

/** A menu may be made for the shop alone, or for a step that asks for it. */
const MENU_QUERY = {
  ...ORIGIN_QUERY,
  returnTo: ['Home', ...MENU_STEPS],
  addsToKiosk: ['true'],
};

/**
 * Takes `menu-` and then 1 to 60 letters, digits, underscores or hyphens: `menu-a_1` fits, a bare
 * `menu-` doesn't.
 */
const READING_KEY = /^menu-[\w-]{1,60}$/;

export const routes: FeatureRoutes<MenuMakingRoutes> = {
  EventAdd0Complete: {
    screen: lazy(() => import('./start/EventAdd0CompleteScreen')),
    presentation: 'slideLocked',
    address: { query: { ...ORIGIN_QUERY, stagedPhotosKey: READING_KEY } },
  },
  EventAdd0_5: {
    screen: lazy(() => import('./photos/PhotoIntakeScreen')),
    presentation: 'funnel',
    address: { query: { ...MENU_QUERY, stagedPhotosKey: READING_KEY } },
  },
  EventAdd0_5Analyze: {
    screen: lazy(() => import('./review/MenuReviewScreen')),
    presentation: 'funnel',
    address: { query: { ...MENU_QUERY, analysisRunKey: READING_KEY } },
  },
};

/*
 * Registers the kiosk screens with the app's navigation: which component each name opens, with
 * which params, and how an address brings it back. The param types are merged into the app-wide
 * route list, and the table is typed by the same interface, so a name in one but not the other
 * fails to compile.
 */
import { lazy } from '@/ui/lazy';
import { MENU_STEPS } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { CustomerKioskParams, MerchantKioskParams, MiniHomepageRouteParams, WayBack } from './routeParams';

/** What each of them is opened with. */
interface KioskRoutes {
  MerchantKioskPreview: MerchantKioskParams | undefined;
  CustomerKioskScreen: CustomerKioskParams;
  MiniHomepage: MiniHomepageRouteParams | undefined;
  MiniHomepageStandalone: (MiniHomepageRouteParams & WayBack) | undefined;
  MiniHomepageCreate: WayBack | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends KioskRoutes {}
}

/**
 * Shared by two routes, which differ only in their addresses.
 */
const MiniHomepageScreen = lazy(() => import('./miniHome/MiniHomepageScreen'));
const RETURN_QUERY = { returnTo: MENU_STEPS };

/**
 * For CustomerKioskScreen an rmId wins over an analysisRunKey; with neither, its address is null.
 */
export const routes: FeatureRoutes<KioskRoutes> = {
  MerchantKioskPreview: {
    screen: lazy(() => import('./management/MerchantKioskPreviewScreen')),
    presentation: 'slide',
    address: { query: { view: ['history'] } },
  },
  CustomerKioskScreen: {
    screen: lazy(() => import('./customer/CustomerKioskScreen')),
    presentation: 'slide',
    // The board has to be asked for again, by the event or the review that led to it.
    address: ({ rmId, analysisRunKey }) =>
      rmId ? ['EventPage', { rmId }] : analysisRunKey ? ['EventAdd0_5Analyze', { analysisRunKey }] : null,
  },
  MiniHomepage: { screen: MiniHomepageScreen, address: { query: { rmId: /^\d{1,15}$/ }, needs: 'rmId' } },
  MiniHomepageStandalone: {
    screen: MiniHomepageScreen,
    address: { query: RETURN_QUERY, beneath: ['MiniHomepageCreate'] },
  },
  MiniHomepageCreate: {
    screen: lazy(() => import('./miniHome/MiniHomepageCreateScreen')),
    address: { query: RETURN_QUERY },
  },
};

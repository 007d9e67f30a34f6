import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { contents } from '@/core/constants/tabs';
import type { RouteName } from './routeNames';
import type { Navigation, RouteParams } from './useNavigation';

/** Reaches the stack from outside of screens: links, tapped notifications, the end of a session. */
export const navigationRef = createNavigationContainerRef();

export function navigateRoot(name: RouteName, params?: RouteParams): boolean {
  const ready = navigationRef.isReady();
  console.log('[ROOT_NAVIGATE_ATTEMPT]', { name, ready });
  if (!ready) {
    console.warn('[ROOT_NAVIGATE_FAIL]', { name, reason: 'navigation_not_ready' });
    return false;
  }
  navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
  console.log('[ROOT_NAVIGATE_SUCCESS]', { name });
  return true;
}

/** Replaces the whole stack. */
export function resetRoot(name: RouteName, params?: RouteParams): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

/** The tab that Home opens after a registration: an election run returns to the promotions. */
export function resolveInitialTab(params?: RouteParams | null): string {
  const election =
    params?.electionMode === true || [params?.mode, params?.fromTab, params?.returnTab].includes('election');
  return election ? contents.electionPromoBoard : contents.rewardMarket;
}

export interface HomeRouteParams extends RouteParams {
  /** The only one that Home reads: the tab to open, by its label. */
  initialTab?: string;
  refresh?: number;
}

/** Ends a registration: Home alone is left, created anew because its parameters always differ. */
export function resetToHomeTab(navigation: Navigation, params?: RouteParams | null, extra: RouteParams = {}): void {
  const home: HomeRouteParams = { initialTab: resolveInitialTab(params), refresh: Date.now(), ...extra };
  navigation.reset('Home', home);
}

import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { contents, type TabLabel } from '@/core/constants/tabs';
import type { AppRoutes, Given, RouteName } from './route';
import type { Navigation } from './useNavigation';

/** Reaches the stack from outside of screens: links, tapped notifications, the end of a session. */
export const navigationRef = createNavigationContainerRef();

export function navigateRoot<Name extends RouteName>(name: Name, ...[params]: Given<Name>): boolean {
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
export function resetRoot<Name extends RouteName>(name: Name, ...[params]: Given<Name>): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

/** Where a registration came from, in any of the spellings that its screens carry along. */
interface RegistrationOrigin {
  electionMode?: unknown;
  mode?: unknown;
  fromTab?: unknown;
  returnTab?: unknown;
}

/** The tab that Home opens after a registration: an election run returns to the promotions. */
export function resolveInitialTab(params?: RegistrationOrigin | null): TabLabel {
  const election =
    params?.electionMode === true || [params?.mode, params?.fromTab, params?.returnTab].includes('election');
  return election ? contents.electionPromoBoard : contents.rewardMarket;
}

/** Ends a registration: Home alone is left, created anew because its parameters always differ. */
export function resetToHomeTab(
  navigation: Navigation,
  params?: RegistrationOrigin | null,
  extra: AppRoutes['Home'] = {},
): void {
  navigation.reset('Home', { initialTab: resolveInitialTab(params), refresh: Date.now(), ...extra });
}

import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { contents, type TabLabel } from '@/core/constants/tabs';
import type { RegistrationStart } from './eventAddRouteParams';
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

/** What was registered, and where it came from. Drafts of before only have the marks that follow. */
interface RegistrationOrigin {
  registrationKind?: RegistrationStart['registrationKind'];
  electionMode?: unknown;
  mode?: unknown;
  fromTab?: unknown;
  returnTab?: unknown;
}

/** The tab that Home opens after a registration: candidates and news return to the promotions. */
export function resolveInitialTab({ registrationKind, ...marks }: RegistrationOrigin = {}): TabLabel {
  const isMarked = marks.electionMode === true || [marks.mode, marks.fromTab].includes('election');
  const isOfElection = registrationKind ? registrationKind !== 'shop' : isMarked;
  return isOfElection || marks.returnTab === 'election' ? contents.electionPromoBoard : contents.rewardMarket;
}

/** Ends a registration: Home alone is left, created anew because its parameters always differ. */
export function resetToHomeTab(
  navigation: Navigation,
  params?: RegistrationOrigin,
  extra: AppRoutes['Home'] = {},
): void {
  navigation.reset('Home', { initialTab: resolveInitialTab(params), refresh: Date.now(), ...extra });
}

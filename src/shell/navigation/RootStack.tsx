/*
 * Builds the native stack from `ROUTES`, with one screen for each entry. The presentation that a
 * route states decides the options of its screen, and `RouteScreen` wraps what is drawn: it tells
 * the content whether it is in front, catches its failures and puts it under a tab or into its
 * presentation. The layout around the navigator adds the lock while Home is the lowest page.
 */
import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusedPlace } from '@/platform/focus';
import { lazy, PageContext } from '@/ui/lazy';
import type { Presentation, RouteName, ScreenProps } from '@/ui/navigation/route';
import { TopView } from '@/ui/settings/TopView';
import { ScreenLock } from '../home/ScreenLock';
import { normalizeEventAdd0RouteParams } from './normalizeEventAdd0RouteParams';
import { ROUTES } from './routes';
import { ScreenBoundary } from './ScreenBoundary';

const Stack = createNativeStackNavigator();

const OVERLAY: NativeStackNavigationOptions = { presentation: 'transparentModal', animation: 'fade' };

const styles = StyleSheet.create({ packageHead: { backgroundColor: '#fff' } });

const PRESENTATIONS: Record<Presentation, NativeStackNavigationOptions> = {
  plain: {},
  slide: { animation: 'slide_from_right' },
  funnel: { animation: 'slide_from_right' },
  locked: { gestureEnabled: false },
  slideLocked: { animation: 'slide_from_right', gestureEnabled: false },
  still: { animation: 'none' },
  fromBottom: { animation: 'slide_from_bottom' },
  overlay: OVERLAY,
  guideOverlay: OVERLAY,
  package: {
    headerShown: true,
    // The navigator hides headers for all screens, so this presentation has to switch its own on
    // again.
    header: () => (
      <View style={styles.packageHead}>
        <TopView title="패키지 구매" />
      </View>
    ),
  },
};

/** What the stack knows of a route: its parameters fit the screen, because only `AppRoutes` opens it. */
interface Shown {
  name: RouteName;
  params?: object;
}

/** A registration only ever opens further screens: one that leads back says so, and comes from the other side. */
export const eventAddScreenOptions = ({ route }: { route: object }): NativeStackNavigationOptions => {
  const { params } = route as ScreenProps<'EventAdd0'>['route'];
  return { animation: params?.eventAddNavDirection === 'back' ? 'slide_from_left' : 'slide_from_right' };
};

/** The guide draws up to the upper edge. */
function WithoutTopInset({ children }: { children: ReactNode }) {
  // Only the top is overridden; the other edges keep the insets of the surrounding provider, which
  // the hook reads here.
  return <SafeAreaInsetsContext value={{ ...useSafeAreaInsets(), top: 0 }}>{children}</SafeAreaInsetsContext>;
}

const inPresentation = (shown: ReactNode, presentation?: Presentation) =>
  presentation === 'guideOverlay' ? <WithoutTopInset>{shown}</WithoutTopInset> : shown;

const UnderTab = lazy(() => import('../workspace/UnderTab'));

function RouteScreen({ route }: { route: Shown }) {
  const { screen, presentation, underTab } = ROUTES[route.name];
  const Screen = screen as ComponentType<{ route: Shown }>;
  // Only the screen gets the normalized copy. The parameters in the navigation state stay as they
  // were given, so whoever reads them from there sees the original spelling.
  const params = route.name === 'EventAdd0' ? normalizeEventAdd0RouteParams(route.params) : route.params;
  const shown = (
    <PageContext value>
      <Screen route={{ ...route, params }} />
    </PageContext>
  );
  // The boundary lies inside each screen, so one that fails to draw is replaced alone and the
  // pages beneath it stay as they are. With `underTab` set, the presentation's wrapper isn't
  // applied.
  return (
    <FocusedPlace isInFront={useIsFocused()}>
      <ScreenBoundary>
        {underTab ? <UnderTab tab={underTab}>{shown}</UnderTab> : inPresentation(shown, presentation)}
      </ScreenBoundary>
    </FocusedPlace>
  );
}

/**
 * The part of the navigator's layout arguments that `withLock` uses. The lock is drawn after the
 * children and so comes to lie over them.
 */
interface StackLayout {
  children: ReactNode;
  state: { routes: { name: string }[] };
}

/** Home stands at the bottom for as long as somebody is logged in. */
const withLock = ({ children, state }: StackLayout) => (
  <>
    {children}
    {state.routes[0]?.name === 'Home' && <ScreenLock />}
  </>
);

export function RootStack() {
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={{ headerShown: false }} layout={withLock}>
      {(Object.keys(ROUTES) as RouteName[]).map((name) => {
        const { presentation = 'plain' } = ROUTES[name];
        // A funnel gets a function instead of fixed options, because its direction depends on the
        // parameters: `eventAddNavDirection: 'back'` slides in from the left, anything else from
        // the right. A route without a presentation counts as plain.
        const options = presentation === 'funnel' ? eventAddScreenOptions : PRESENTATIONS[presentation];
        return (
          <Stack.Screen key={name} name={name} options={options}>
            {({ route }) => <RouteScreen route={route as Shown} />}
          </Stack.Screen>
        );
      })}
    </Stack.Navigator>
  );
}

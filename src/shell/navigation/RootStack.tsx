import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { CancelButton } from '@/ui/controls/IconButtons';
import type { ScreenProps } from '@/ui/navigation/route';
import { type Presentation, ROUTES, type RouteName } from '@/ui/navigation/routeNames';
import { NotYetScreen } from './NotYetScreen';
import { normalizeEventAdd0RouteParams } from './normalizeEventAdd0RouteParams';
import { screens } from './screens';

const Stack = createNativeStackNavigator();

const OVERLAY: NativeStackNavigationOptions = { presentation: 'transparentModal', animation: 'fade' };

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
    headerTitle: '패키지 구매',
    headerTitleAlign: 'center',
    headerLeft: () => <CancelButton />,
  },
};

/** A registration only ever opens further screens: one that leads back says so, and comes from the other side. */
export const eventAddScreenOptions = ({ route }: { route: object }): NativeStackNavigationOptions => {
  const { params } = route as ScreenProps['route'];
  return { animation: params?.eventAddNavDirection === 'back' ? 'slide_from_left' : 'slide_from_right' };
};

/** The guide draws up to the upper edge. */
function WithoutTopInset({ children }: { children: ReactNode }) {
  return <SafeAreaInsetsContext value={{ ...useSafeAreaInsets(), top: 0 }}>{children}</SafeAreaInsetsContext>;
}

function EventAdd0RouteScreen({ route }: ScreenProps) {
  const Screen = screens.EventAdd0 ?? NotYetScreen;
  return <Screen route={{ ...route, params: normalizeEventAdd0RouteParams(route.params) }} />;
}

function RouteScreen({ name, route }: ScreenProps & { name: RouteName }) {
  const Screen = name === 'EventAdd0' ? EventAdd0RouteScreen : (screens[name] ?? NotYetScreen);
  const screen = <Screen route={route} />;
  return ROUTES[name] === 'guideOverlay' ? <WithoutTopInset>{screen}</WithoutTopInset> : screen;
}

export function RootStack() {
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={{ headerShown: false }}>
      {(Object.keys(ROUTES) as RouteName[]).map((name) => {
        const presentation = ROUTES[name];
        const options = presentation === 'funnel' ? eventAddScreenOptions : PRESENTATIONS[presentation];
        return (
          <Stack.Screen key={name} name={name} options={options}>
            {({ route }) => <RouteScreen name={name} route={route as ScreenProps['route']} />}
          </Stack.Screen>
        );
      })}
    </Stack.Navigator>
  );
}

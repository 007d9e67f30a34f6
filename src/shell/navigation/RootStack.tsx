import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Suspense } from 'react';
import type { ScreenProps } from '@/ui/navigation/route';
import { type Presentation, ROUTES, type RouteName } from '@/ui/navigation/routeNames';
import { NotYetScreen } from './NotYetScreen';
import { screens } from './screens';

const Stack = createNativeStackNavigator();

const PRESENTATIONS: Record<Presentation, NativeStackNavigationOptions> = {
  plain: {},
  slide: { animation: 'slide_from_right' },
  funnel: { animation: 'slide_from_right' },
  locked: { gestureEnabled: false },
  slideLocked: { animation: 'slide_from_right', gestureEnabled: false },
  still: { animation: 'none' },
  fromBottom: { animation: 'slide_from_bottom' },
  overlay: { presentation: 'transparentModal', animation: 'fade' },
  guideOverlay: { presentation: 'transparentModal', animation: 'fade' },
  package: { headerShown: true, headerTitle: '패키지 구매', headerTitleAlign: 'center' },
};

function renderScreen(name: RouteName, props: ScreenProps) {
  const Screen = screens[name];
  return <Suspense fallback={null}>{Screen ? <Screen {...props} /> : <NotYetScreen />}</Suspense>;
}

export function RootStack() {
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={{ headerShown: false }}>
      {Object.entries(ROUTES).map(([name, presentation]) => (
        <Stack.Screen key={name} name={name} options={PRESENTATIONS[presentation]}>
          {(props) => renderScreen(name as RouteName, props as ScreenProps)}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

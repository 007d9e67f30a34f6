import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AtomNexus, AtomRoot } from '@/core/atoms/AtomRoot';
import { DialogHost } from '@/ui/dialog/DialogHost';
import { ToastHost } from '@/ui/dialog/ToastHost';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { QuilloraThemeProvider } from '@/ui/theme/ThemeProvider';
import { QUILLORA_NAV_THEME } from '@/ui/theme/theme';
import { followStack, linking } from './navigation/deepLinks';
import { RootStack } from './navigation/RootStack';
import { KeyboardHeightContainer } from './startup/KeyboardHeightContainer';
import { StartupOverlay } from './startup/StartupOverlay';
import { startWork } from './startup/startWork';

/** Otherwise nothing is drawn until the first measurement has come, which takes a browser longest. */
const FIRST_METRICS = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function App() {
  useEffect(startWork, []);
  return (
    <AtomRoot>
      <AtomNexus />
      <QuilloraThemeProvider showLoadingUntilReady={false}>
        <SafeAreaProvider initialMetrics={FIRST_METRICS}>
          <NavigationContainer
            ref={navigationRef}
            theme={QUILLORA_NAV_THEME}
            linking={linking}
            documentTitle={{ formatter: () => '퀼로라' }}
            onReady={() => console.log('[ROOT_NAV_READY]')}
            onStateChange={followStack}
          >
            <RootStack />
          </NavigationContainer>
          <ToastHost />
          <DialogHost />
          <StartupOverlay />
          <KeyboardHeightContainer />
        </SafeAreaProvider>
      </QuilloraThemeProvider>
    </AtomRoot>
  );
}

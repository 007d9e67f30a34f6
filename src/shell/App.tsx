import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AtomNexus, AtomRoot } from '@/core/atoms/AtomRoot';
import { launchScreen } from '@/platform/launchScreen';
import { DialogHost } from '@/ui/dialog/DialogHost';
import { ToastHost } from '@/ui/dialog/ToastHost';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { QuilloraThemeProvider } from '@/ui/theme/ThemeProvider';
import { QUILLORA_NAV_THEME } from '@/ui/theme/theme';
import { followStack, linking } from './navigation/deepLinks';
import { RootStack } from './navigation/RootStack';
import { FailedScreen } from './startup/FailedScreen';
import { KeyboardHeightContainer } from './startup/KeyboardHeightContainer';
import { StartupOverlay } from './startup/StartupOverlay';
import { startWork } from './startup/startWork';

/** Otherwise nothing is drawn until the first measurement has come, which takes a browser longest. */
const FIRST_METRICS = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Otherwise the first screen takes the launch screen away, but it couldn't be drawn. */
function FailedApp({ onRetry }: { onRetry: () => void }) {
  useEffect(() => void launchScreen.hide(), []);
  return <FailedScreen text={'퀼로라를 열지 못했어요.\n다시 시도해 주세요.'} onRetry={onRetry} />;
}

export function App() {
  useEffect(startWork, []);
  return (
    <ErrorBoundary renderFailure={(retry) => <FailedApp onRetry={retry} />}>
      <AtomRoot>
        <AtomNexus />
        <QuilloraThemeProvider showLoadingUntilReady={false}>
          <SafeAreaProvider initialMetrics={FIRST_METRICS}>
            {/* The pages are light up to the upper edge, where Android would draw its clock in white. */}
            <StatusBar barStyle="dark-content" />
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
    </ErrorBoundary>
  );
}

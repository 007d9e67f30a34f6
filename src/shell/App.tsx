import { NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/ui/dialog/DialogHost';
import { ToastHost } from '@/ui/dialog/ToastHost';
import { QuilloraThemeProvider } from '@/ui/theme/ThemeProvider';
import { QUILLORA_NAV_THEME } from '@/ui/theme/theme';
import { RootStack } from './navigation/RootStack';

export function App() {
  return (
    <QuilloraThemeProvider showLoadingUntilReady={false}>
      <SafeAreaProvider>
        <NavigationContainer theme={QUILLORA_NAV_THEME} documentTitle={{ formatter: () => '퀼로라' }}>
          <RootStack />
        </NavigationContainer>
        <ToastHost />
        <DialogHost />
      </SafeAreaProvider>
    </QuilloraThemeProvider>
  );
}

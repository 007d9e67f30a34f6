import { NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RootStack } from './navigation/RootStack';

export function App() {
  return (
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{ formatter: () => '퀼로라' }}>
        <RootStack />
      </NavigationContainer>
    </SafeAreaProvider>
  );
}

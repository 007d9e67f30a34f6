import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { isReloadSplashState } from '@/core/atoms/settings';
import { Splash } from '@/ui/pictures/Splash';
import { Layer } from './Layer';

/** Covers the app while it loads everything anew; only the state takes it away. */
export function ReloadSplash() {
  return (
    <Layer visible={useAtomValue(isReloadSplashState)}>
      <View style={styles.page}>
        <Splash />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

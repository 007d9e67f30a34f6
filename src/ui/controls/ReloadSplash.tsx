import { Modal, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { isReloadSplashState } from '@/core/atoms/settings';
import { Splash } from '@/ui/pictures/Splash';

/** Covers the app while it loads everything anew; only the state takes it away. */
export function ReloadSplash() {
  return (
    <Modal
      visible={useAtomValue(isReloadSplashState)}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => {}}
    >
      <View style={styles.page}>
        <Splash />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

import { StyleSheet, View } from 'react-native';
import { Logo } from './Logo';

/** The same picture that the phone shows while it starts the app. */
export function Splash() {
  return (
    <View style={styles.page}>
      <Logo size={120} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ef4388' },
});

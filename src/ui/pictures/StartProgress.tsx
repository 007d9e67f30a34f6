import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/ui/controls/Text';
import { Splash } from './Splash';

/** The first picture, for as long as the member has to wait before there is something to do. */
export function StartProgress() {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <Splash />
      <View role="progressbar" aria-label="퀼로라 시작 준비 중" style={[styles.progress, { bottom: bottom + 48 }]}>
        <ActivityIndicator size="small" color="#FFFFFF" />
        <Text style={styles.text}>시작 준비 중</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  progress: { position: 'absolute', left: 0, right: 0, alignItems: 'center', gap: 10 },
  text: { fontSize: 14, fontWeight: '600', color: '#FFFFFF' },
});

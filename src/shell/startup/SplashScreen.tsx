import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';

export default function SplashAppScreen() {
  return (
    <View style={styles.page}>
      <Text style={styles.name}>퀼로라</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ef4388' },
  name: { color: '#fff', fontSize: 40, fontWeight: '800' },
});

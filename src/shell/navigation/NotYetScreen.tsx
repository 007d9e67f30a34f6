import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Stands in for the routes whose feature isn't there yet. */
export function NotYetScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Text style={styles.title}>준비 중인 화면이에요</Text>
      <Text style={styles.text}>곧 이용하실 수 있도록 준비하고 있습니다.</Text>
      <Pressable accessibilityRole="button" style={styles.button} onPress={navigation.goBack}>
        <Text style={styles.buttonText}>돌아가기</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 12, backgroundColor: '#fff' },
  title: { fontSize: 20, fontWeight: '700', color: '#1f2430' },
  text: { fontSize: 15, color: '#667085', textAlign: 'center' },
  button: { marginTop: 12, paddingVertical: 14, paddingHorizontal: 28, borderRadius: 14, backgroundColor: '#ef4388' },
  buttonText: { color: '#fff', fontSize: 16, fontWeight: '700' },
});

import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';

/** Says one thing and nothing else. */
export default function ErrorScreen({ route }: ScreenProps<'ErrorScreen'>) {
  return (
    <View style={styles.page}>
      <Text>{route.params?.stringRes}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, marginTop: 50, paddingHorizontal: 24 } });

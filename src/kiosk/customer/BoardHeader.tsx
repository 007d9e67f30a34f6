/*
 * Heads a customer's board with a back arrow, a centred title and an empty box opposite the arrow.
 * Leaving goes through the app's navigation, so a caller supplies only the title.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackArrow } from '@/ui/controls/IconButtons';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function BoardHeader({ title }: { title: string }) {
  // The padding for the top inset sits outside the row, so the row keeps its minimum height of 52
  // below a notch.
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  return (
    <View style={{ paddingTop: top }}>
      <View style={styles.header}>
        <BackArrow onPress={navigation.leave} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View style={styles.spacer} />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: spacing.md },
  title: { flex: 1, fontSize: 18, fontWeight: '800', textAlign: 'center', color: colors.ink },
  spacer: { width: 32 },
});

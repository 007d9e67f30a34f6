import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Stands in for the routes and tabs whose feature isn't there yet. */
export function NotYetScreen({ onLeave }: { onLeave?: () => void }) {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Text style={styles.title}>준비 중인 화면이에요</Text>
      <Text style={styles.text}>곧 이용하실 수 있도록 준비하고 있습니다.</Text>
      <HighlightPressable style={styles.button} opacity={0.8} onPress={onLeave ?? navigation.goBack}>
        <Text style={styles.buttonText}>돌아가기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing, typography } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, backgroundColor: '#fff' },
  title: { fontSize: 20, fontWeight: '700', color: colors.ink },
  text: { marginTop: spacing.md, fontSize: 15, color: colors.secondary, textAlign: 'center' },
  button: {
    marginTop: spacing.xl,
    paddingVertical: 14,
    paddingHorizontal: 28,
    borderRadius: 14,
    backgroundColor: colors.brandPrimary,
  },
  buttonText: { color: '#fff', fontSize: typography.body, fontWeight: '700' },
});

/*
 * Tells the member that a checkout lacks something it needs and offers the way back to the choice
 * of payment method. The heading is fixed; the caller's message says what is missing.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Stands in the place of a checkout that can't begin. */
export function PaymentNotice({ message }: { message: string }) {
  const navigation = useNavigation();
  // The alert role and the assertive live region have a screen reader announce the message at
  // once, as the notice appears in place of the page that was expected. The button's label is
  // longer than its text, so that someone who only hears it learns that it leads back.
  return (
    <View role="alert" aria-live="assertive" style={styles.page}>
      <Text role="heading" style={styles.title}>
        결제 정보를 확인해 주세요
      </Text>
      <Text style={styles.text}>{message}</Text>
      <HighlightPressable
        accessibilityLabel="결제 방식 선택으로 돌아가기"
        opacity={0.8}
        style={styles.button}
        onPress={navigation.leave}
      >
        <Text style={styles.buttonText}>결제 방식 다시 선택</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    gap: spacing.md,
    backgroundColor: colors.surface,
  },
  title: { fontSize: 20, fontWeight: '700', color: colors.ink, textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 24, color: colors.secondary, textAlign: 'center' },
  button: {
    marginTop: spacing.md,
    paddingVertical: 14,
    paddingHorizontal: 28,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
});

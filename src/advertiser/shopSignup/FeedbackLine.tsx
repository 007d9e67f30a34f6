import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Feedback, Topic } from './registrationState';

/** Stands beside each group of fields, and shows what is to be said about that one. */
export function FeedbackLine({ feedback, about }: { feedback: Feedback | null; about?: Topic }) {
  if (!feedback || feedback.about !== about) return null;
  return (
    <Text role="status" aria-live="polite" style={[styles.line, feedback.isProblem && styles.problem]}>
      {feedback.text}
    </Text>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: {
    padding: spacing.md,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '600',
    color: colors.successDark,
    backgroundColor: colors.successSurface,
  },
  problem: { color: '#9A4A00', backgroundColor: colors.warningSurface },
});

import { StyleSheet, View } from 'react-native';
import { REVIEW_COLOURS } from '@/event/cards/reviewColours';
import type { summarizeMyEventReview } from '@/event/managedEvents';
import type { ReviewTone } from '@/event/reviewStatus';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

type ReviewSummary = ReturnType<typeof summarizeMyEventReview>;

const COUNTS: [state: keyof ReviewSummary, label: string, tone: ReviewTone][] = [
  ['pending', '심사중', 'amber'],
  ['approved', '승인', 'green'],
  ['rejected', '반려', 'red'],
  ['revision', '수정요청', 'amber'],
];

/** How many events wait for their reviewers, and what those decided. */
export function MyEventsTrustDashboard({ summary }: { summary: ReviewSummary }) {
  return (
    <View style={styles.board}>
      <Text role="heading" aria-level={2} style={styles.title}>
        심사 현황
      </Text>
      <View style={styles.counts}>
        {COUNTS.filter(([state]) => state !== 'revision' || summary.revision > 0).map(([state, label, tone]) => (
          <View key={state} style={styles.count}>
            <Text style={[styles.number, { color: REVIEW_COLOURS[tone] }]}>{summary[state]}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  board: { gap: spacing.sm },
  title: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  count: {
    flexGrow: 1,
    flexBasis: 72,
    alignItems: 'center',
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  number: { fontSize: 22, lineHeight: 30, fontWeight: '800', fontVariant: ['tabular-nums'] },
  label: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});

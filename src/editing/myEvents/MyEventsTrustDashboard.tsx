/*
 * Shows the review counts of a member's events on one line, with an explanation that unfolds below
 * when the title is pressed. The counts arrive ready made in `summary`; null stands for unknown
 * and leaves their place empty, while the title stays and can still be pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { REVIEW_COLOURS } from '@/event/cards/reviewColours';
import type { summarizeMyEventReview } from '@/event/managedEvents';
import type { ReviewTone } from '@/event/reviewStatus';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Taken from the function that makes the summary, so that a key renamed there fails to compile in
 * COUNTS instead of showing an empty number.
 */
type ReviewSummary = ReturnType<typeof summarizeMyEventReview>;

/**
 * Order on screen, left to right. A tone applies only above zero; a count of 0 turns grey.
 * 'revision' is left out altogether at 0, so { pending: 2, approved: 0, rejected: 0, revision: 0 }
 * gives an amber 2 and two grey zeros.
 */
const COUNTS: [state: keyof ReviewSummary, label: string, tone: ReviewTone][] = [
  ['pending', '심사 중', 'amber'],
  ['approved', '승인', 'green'],
  ['rejected', '반려', 'red'],
  ['revision', '수정요청', 'amber'],
];

/** How many events wait for their reviewers, and what those decided. Keeps its line while that isn't known. */
export function MyEventsTrustDashboard({ summary }: { summary: ReviewSummary | null }) {
  // Also read out as `aria-expanded`, so the title tells a screen reader whether the note is open.
  const [isExplained, setIsExplained] = useState(false);
  return (
    <View>
      <View style={styles.line}>
        <HighlightPressable
          aria-expanded={isExplained}
          opacity={0.6}
          style={styles.title}
          onPress={() => setIsExplained(!isExplained)}
        >
          <Text style={styles.titleText}>심사 현황</Text>
          <Icon name="info-outline" size={18} color={colors.muted} />
        </HighlightPressable>
        <View style={styles.counts}>
          {summary &&
            COUNTS.filter(([state]) => state !== 'revision' || summary.revision > 0).map(([state, label, tone]) => (
              <View key={state} style={styles.count}>
                <Text style={[styles.number, { color: REVIEW_COLOURS[summary[state] > 0 ? tone : 'gray'] }]}>
                  {summary[state]}
                </Text>
                <Text style={styles.label}>{label}</Text>
              </View>
            ))}
        </View>
      </View>
      {isExplained && (
        <Text style={styles.note}>
          심사 상태와 행사 노출은 별도입니다. 항목을 눌러 접수 내용과 수정 사유를 확인하세요.
        </Text>
      )}
    </View>
  );
}

/**
 * Stands below the component that uses it, which works because the component reads these only when
 * it renders, after the module has run to its end.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.md },
  title: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: layout.touchTarget },
  titleText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  counts: { flexDirection: 'row', gap: spacing.md },
  count: { alignItems: 'center', minWidth: 40 },
  number: { fontSize: 18, lineHeight: 24, fontWeight: '800', fontVariant: ['tabular-nums'] },
  label: { fontSize: 13, lineHeight: 18, color: colors.secondary },
  note: { paddingBottom: spacing.xs, fontSize: 14, lineHeight: 21, color: colors.secondary },
});

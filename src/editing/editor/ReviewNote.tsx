/*
 * Tells the advertiser how the event stands: a label, its exposure and, where there is one, a
 * reason. The words come from `eventManagementStatus` and the colour from
 * `resolveAdvertiserReviewStatus`, both given the same `review`. A status whose key is `unknown`
 * draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { REVIEW_COLOURS } from '@/event/cards/reviewColours';
import { type EventReview, eventManagementStatus, resolveAdvertiserReviewStatus } from '@/event/reviewStatus';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Where the event stands, and what its reviewers want to have changed. */
export function ReviewNote({ review }: { review: EventReview }) {
  const { key, label, exposure, reason } = eventManagementStatus(review);
  if (key === 'unknown') return null;
  const { tone } = resolveAdvertiserReviewStatus(review);
  // An event that is over keeps the plain ink of `styles.state` instead of the tone's colour, and
  // gets the line saying that a longer period lets it run again.
  const isOver = key === 'end' || key === 'stopped';
  // An empty reason is left out altogether, since even an empty text would take up a line and a
  // gap.
  return (
    <View style={styles.note}>
      <View style={styles.states}>
        <Text style={[styles.state, !isOver && { color: REVIEW_COLOURS[tone] }]}>{label}</Text>
        <Text style={styles.text}>{exposure}</Text>
      </View>
      {reason !== '' && <Text style={styles.reason}>{reason}</Text>}
      {isOver && <Text style={styles.text}>기간을 연장하면 다시 진행할 수 있어요.</Text>}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  note: { gap: spacing.xs, paddingVertical: spacing.lg, paddingHorizontal: 20, backgroundColor: colors.surface },
  states: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  state: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  reason: { fontSize: 15, lineHeight: 23, fontWeight: '600', color: colors.ink },
});

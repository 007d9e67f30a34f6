/*
 * Lists pledges in the order given, numbered from 1, with list roles for screen readers. An empty
 * array leaves an empty list.
 */
import { StyleSheet, View } from 'react-native';
import { LinkedText } from '@/ui/controls/LinkedText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** What a candidate promises, one a row, to be compared with what others do. */
export const PledgeList = ({ pledges }: { pledges: readonly string[] }) => (
  <View role="list">
    {pledges.map((pledge, place) => (
      <View key={pledge} role="listitem" style={[styles.row, place > 0 && styles.next]}>
        <Text style={styles.number}>{place + 1}</Text>
        <LinkedText text={pledge} style={styles.pledge} />
      </View>
    ))}
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The line between rows belongs to the lower row and is skipped for the first, so three pledges
 * get two lines. The number's minimum width keeps the texts aligned, and the pledge takes the
 * remaining width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  number: { minWidth: 16, fontSize: 18, lineHeight: 28, fontWeight: '700', color: colors.secondary },
  pledge: { flex: 1, fontSize: 18, lineHeight: 28, color: colors.ink },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SteadyText, useSteadyScale } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface WorkflowHeaderProps {
  title: string;
  left?: ReactNode;
  right?: ReactNode;
  /** A small sign before what stands at the right. */
  sign?: ReactNode;
}

/** The head of a workflow: the way out at the left, and at the right whatever the page has to say. */
export function WorkflowHeader({ title, left, right, sign }: WorkflowHeaderProps) {
  const letters = useSteadyScale();
  // On a narrow phone a long title goes on below rather than into the button.
  const minWidth = (right ? 80 * letters : 44) + (sign ? 38 : 0);
  return (
    <SteadyText>
      <View style={styles.row}>
        <View style={styles.side}>{left}</View>
        <Text role="heading" aria-level={1} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={[styles.side, styles.right, { minWidth }]}>
          {sign}
          {right}
        </View>
      </View>
    </SteadyText>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    ...listColumn,
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Both sides take the same share, so the title stays in the middle whatever stands beside it.
  side: { flexGrow: 1, flexBasis: 0, minWidth: 44 },
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: spacing.sm },
  title: {
    flexShrink: 1,
    paddingHorizontal: spacing.sm,
    fontSize: 17,
    lineHeight: 23,
    fontWeight: '700',
    color: colors.ink,
    textAlign: 'center',
  },
});

import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface StatBlockProps {
  label: string;
  value: string;
  /** Tints the block. */
  emphasize?: boolean;
  emphasizeColor?: string;
}

/** One labelled figure. */
export function StatBlock({ label, value, emphasize = false, emphasizeColor = '#424242' }: StatBlockProps) {
  return (
    <View style={[styles.block, emphasize && styles.emphasized]}>
      <Text style={styles.label}>{label}</Text>
      <Text
        numberOfLines={2}
        style={[styles.value, value.length > 8 && styles.long, emphasize && { color: emphasizeColor }]}
      >
        {value}
      </Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  block: {
    flexGrow: 1,
    flexBasis: '46%',
    minWidth: 120,
    justifyContent: 'space-between',
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: colors.neutralSurface,
  },
  emphasized: { backgroundColor: '#F3E5F5' },
  label: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  value: { fontSize: 21, lineHeight: 29, fontWeight: '900', fontVariant: ['tabular-nums'], color: colors.ink },
  /** A million won has to stay on one line of a narrow phone. */
  long: { fontSize: 17 },
});

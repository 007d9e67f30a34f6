import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface StatBlockProps {
  label: string;
  value: string;
  /** Colours the figure. */
  emphasize?: boolean;
  emphasizeColor?: string;
}

/** One labelled figure. */
export function StatBlock({ label, value, emphasize = false, emphasizeColor = '#424242' }: StatBlockProps) {
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{label}</Text>
      <Text numberOfLines={2} style={[styles.value, emphasize && { color: emphasizeColor }]}>
        {value}
      </Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  // One beneath the other on a phone, two side by side on anything wider.
  block: {
    flexGrow: 1,
    flexBasis: 240,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingVertical: 5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: colors.secondary },
  value: { fontSize: 18, lineHeight: 25, fontWeight: '900', fontVariant: ['tabular-nums'], color: colors.ink },
});

import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SheetActionProps {
  label: string;
  text?: string;
  color?: string;
  onPress: () => void;
}

/** What leads on from a sheet, beneath its content. */
export function SheetAction({ label, text, color, onPress }: SheetActionProps) {
  return (
    <View style={styles.foot}>
      <HighlightPressable
        accessibilityLabel={label}
        opacity={0.8}
        style={[styles.action, color !== undefined && { backgroundColor: color }]}
        onPress={onPress}
      >
        <Text style={styles.label}>{label}</Text>
        {text && <Text style={styles.text}>{text}</Text>}
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  foot: { paddingHorizontal: 20, paddingVertical: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  action: {
    ...listColumn,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 54,
    paddingHorizontal: spacing.md,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  label: { fontSize: 16, lineHeight: 23, fontWeight: '800', textAlign: 'center', color: '#fff' },
  text: { fontSize: 13, lineHeight: 18, color: '#fff' },
});

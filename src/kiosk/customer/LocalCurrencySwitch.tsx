/*
 * Draws a row that can be pressed anywhere and presents itself as a switch. It keeps no state: the
 * parent owns `isOn`, changes it in `onToggle` and supplies the text on what is saved.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface LocalCurrencySwitchProps {
  title: string;
  /**
   * Left out, the title stands alone.
   */
  text?: string;
  isOn: boolean;
  onToggle: () => void;
}

/** Lets a customer see what paying with the town's own money would save. */
export function LocalCurrencySwitch({ title, text, isOn, onToggle }: LocalCurrencySwitchProps) {
  // Role and checked state are set by hand because this is a plain pressable. The spoken label is
  // the title, so the saving is not part of it.
  return (
    <HighlightPressable
      accessibilityRole="switch"
      accessibilityLabel={title}
      aria-checked={isOn}
      opacity={0.8}
      style={styles.row}
      onPress={onToggle}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {text && <Text style={styles.saving}>{text}</Text>}
      </View>
      <Text style={[styles.pill, isOn && styles.on]}>{isOn ? 'ON' : 'OFF'}</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The minimum width keeps the pill from jumping between ON and OFF, and `overflow` clips its
 * background to the rounded corners. `minWidth: 0` lets long texts shrink instead of pushing the
 * pill out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: 16,
    backgroundColor: colors.successSurface,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  saving: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.successDark },
  pill: {
    minWidth: 48,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.secondary,
    backgroundColor: colors.border,
  },
  on: { color: '#fff', backgroundColor: colors.successDark },
});

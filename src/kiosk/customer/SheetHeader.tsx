/*
 * Draws the top row of a sheet, with a title and an optional line of text on the left and a close
 * button on the right. It keeps no state and hides nothing itself: a press goes straight to
 * `onClose`, and the caller has to take the sheet away.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SheetHeaderProps {
  title: string;
  text?: string;
  /**
   * Read out by a screen reader in place of the visible 닫기 ×, so it can say what is being closed.
   */
  closeLabel: string;
  onClose: () => void;
}

export function SheetHeader({ title, text, closeLabel, onClose }: SheetHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {text && <Text style={styles.text}>{text}</Text>}
      </View>
      <HighlightPressable
        accessibilityLabel={closeLabel}
        hitSlop={8}
        opacity={0.6}
        style={styles.close}
        onPress={onClose}
      >
        <Text style={styles.closeText}>닫기 ×</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `texts` takes the width that the button leaves, so a long title wraps instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  close: { justifyContent: 'center', minHeight: 32 },
  closeText: { fontSize: 15, fontWeight: '700', color: colors.secondary },
});

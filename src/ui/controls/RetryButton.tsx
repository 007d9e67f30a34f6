/*
 * Draws a filled button that hands its press to the caller. It keeps no state, so what is tried
 * again, and whether a second press may start it twice, is for the caller to decide.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

export function RetryButton({ onPress, label = '다시 시도' }: { onPress: () => void; label?: string }) {
  return (
    <HighlightPressable style={styles.button} opacity={0.8} onPress={onPress}>
      <Text style={styles.text}>{label}</Text>
    </HighlightPressable>
  );
}

const { colors, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    paddingVertical: 13,
    paddingHorizontal: 28,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  text: { fontSize: 16, fontWeight: '700', color: '#fff' },
});

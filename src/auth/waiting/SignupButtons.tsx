/*
 * Draws the two buttons of a signup page, forward and back, from one shared set of styles. Both
 * report a press through onPress and hold no state; the page decides whether the way on is open.
 */
import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface NextButtonProps {
  /** Whether the page holds all that it asks for. */
  isPass: boolean;
  /**
   * Not called while isPass is false, since the button is then disabled.
   */
  onPress: () => void;
  text?: string;
  /** Leaves room for the way back beside it. */
  isHalf?: boolean;
}

/** The way on in a signup whose buttons stand in the page. */
export const NextButton = ({ isPass, onPress, text = '다음', isHalf = false }: NextButtonProps) => (
  <HighlightPressable
    disabled={!isPass}
    opacity={0.5}
    style={[styles.button, styles.next, isHalf && styles.half, !isPass && styles.idle]}
    onPress={onPress}
  >
    <Text style={[styles.text, isPass && styles.nextText]}>{text}</Text>
  </HighlightPressable>
);

/**
 * Half as wide as it could be and without a disabled state, so the way back stays open however
 * little the page holds.
 */
export const BackButton = ({ onPress, text = '이전' }: { onPress: () => void; text?: string }) => (
  <HighlightPressable opacity={0.5} style={[styles.button, styles.half, styles.back]} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout } = QUILLORA_TOKENS;

/**
 * Later entries of a style array win: half cuts maxWidth from 328 to 160, and idle must come after
 * next to replace the accent colour.
 */
const styles = StyleSheet.create({
  button: {
    width: '100%',
    maxWidth: 328,
    minHeight: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  half: { maxWidth: 160 },
  next: { backgroundColor: colors.accent },
  idle: { backgroundColor: colors.disabledSurface },
  back: { borderWidth: 1, borderColor: colors.border },
  text: { fontSize: 14, fontWeight: '500', color: colors.secondary },
  nextText: { color: '#fff' },
});

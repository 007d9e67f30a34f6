/*
 * Draws one wide button whose look and press behaviour both follow `isReady`. While it is false
 * the press is disabled, and the two grey styles come second in their arrays, so they override the
 * accent background and the white text.
 */
import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ApplyButtonProps {
  text: string;
  /**
   * The caller alone works out this condition; nothing here checks it again before `onPress` runs.
   */
  isReady: boolean;
  testID?: string;
  onPress: () => void;
}

/** Leads on to the application, once everything was looked through. */
export const ApplyButton = ({ text, isReady, testID, onPress }: ApplyButtonProps) => (
  <HighlightPressable
    testID={testID}
    disabled={!isReady}
    opacity={0.8}
    style={[styles.button, !isReady && styles.disabled]}
    onPress={onPress}
  >
    <Text style={[styles.text, !isReady && styles.disabledText]}>{text}</Text>
  </HighlightPressable>
);

const { colors, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  text: { fontSize: 16, fontWeight: '800', color: '#fff' },
  disabled: { backgroundColor: colors.disabledSurface },
  disabledText: { color: colors.secondary },
});

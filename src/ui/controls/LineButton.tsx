import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable, type HighlightPressableProps } from './HighlightPressable';
import { Text } from './Text';

type Pressed = Pick<
  HighlightPressableProps,
  'accessibilityLabel' | 'accessibilityHint' | 'aria-busy' | 'aria-expanded' | 'disabled' | 'testID' | 'onPress'
>;

interface LineButtonProps extends Pressed {
  text: string;
  /** In the service's own colour, where it is what most members come for. */
  isAccent?: boolean;
  /** Its room among others, such as `flex`; its look stays. */
  style?: StyleProp<ViewStyle>;
}

/** An outlined button with a text: for what a page offers beside the way on. */
export const LineButton = ({ text, isAccent = false, style, disabled = false, ...pressed }: LineButtonProps) => (
  <HighlightPressable
    {...pressed}
    disabled={disabled}
    opacity={0.7}
    style={[styles.button, isAccent && styles.accent, disabled && styles.disabled, style]}
  >
    <Text style={[styles.text, isAccent && styles.accentText]}>{text}</Text>
  </HighlightPressable>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  accent: { borderColor: colors.accent },
  disabled: { opacity: 0.5 },
  text: { fontSize: 16, lineHeight: 23, fontWeight: '700', textAlign: 'center', color: colors.ink },
  accentText: { color: colors.accent },
});

/*
 * Draws one full-width press target with a text in it, from the shared theme tokens. Its look is
 * built by stacking styles: the base, then the round variant, then the disabled one. Since the
 * later style wins, a disabled button loses its accent colour but keeps its round corners.
 */
import { StyleSheet } from 'react-native';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface WideButtonProps {
  text: string;
  /**
   * Passed on to HighlightPressable and used for the colours as well, so the look and the
   * behaviour change together.
   */
  disabled?: boolean;
  /** As round as the cards of a kiosk's board. */
  isRound?: boolean;
  testID?: string;
  onPress: () => void;
}

/** The one way on from a page or a sheet, as wide as what it stands in. */
export const WideButton = ({ text, disabled = false, isRound = false, testID, onPress }: WideButtonProps) => (
  <HighlightPressable
    testID={testID}
    disabled={disabled}
    opacity={0.8}
    style={[styles.button, isRound && styles.round, disabled && styles.disabled]}
    onPress={onPress}
  >
    <Text style={[styles.text, isRound && styles.roundText, disabled && styles.disabledText]}>{text}</Text>
  </HighlightPressable>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Unlike a fixed height, `minHeight` with vertical padding lets the button grow when its text
 * wraps.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: FUNNEL_BUTTON.ctaHeight,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: colors.accent,
  },
  round: { borderRadius: radius.input },
  disabled: { backgroundColor: colors.disabledSurface },
  text: { fontSize: 16, lineHeight: 23, fontWeight: '700', textAlign: 'center', color: '#fff' },
  roundText: { fontWeight: '800' },
  disabledText: { color: colors.secondary },
});

/*
 * Draws the button that the intake's pages share, in three looks over one pressable. The look
 * picks both the box style and the text colour, and a disabled button is greyed or faded depending
 * on that look.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { HighlightPressable, type HighlightPressableProps } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface IntakeButtonProps extends Pick<HighlightPressableProps, 'onPress' | 'disabled' | 'accessibilityLabel'> {
  text: string;
  /** The way on is filled; what else can be done is outlined, or small within a card. */
  look?: 'filled' | 'outlined' | 'small';
  /**
   * Adds a spinner before the text and nothing more: a button that mustn't be pressed while
   * waiting needs `disabled` as well.
   */
  isWaiting?: boolean;
}

/**
 * `text` doubles as the accessible label. The rest of the props are spread after that default, so
 * a caller's own label wins, which suits texts that end in an arrow.
 */
export function IntakeButton({ text, look = 'outlined', isWaiting = false, disabled, ...press }: IntakeButtonProps) {
  // A disabled filled button changes its colours, whereas the other looks keep the accent colour
  // and are dimmed as a whole by `faded`. The spinner takes the same colour as the text.
  const color = look !== 'filled' ? colors.accent : disabled ? colors.secondary : colors.surface;
  return (
    <HighlightPressable
      accessibilityLabel={text}
      {...press}
      disabled={disabled}
      opacity={0.8}
      style={[styles.button, styles[look], disabled && (look === 'filled' ? styles.closed : styles.faded)]}
    >
      {isWaiting && <ActivityIndicator size="small" color={color} />}
      <Text style={[styles.text, look === 'small' && styles.smallText, { color }]}>{text}</Text>
    </HighlightPressable>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: FUNNEL_BUTTON.ctaHeight,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: FUNNEL_BUTTON.radius,
  },
  filled: { backgroundColor: colors.accent },
  outlined: { borderWidth: 1.5, borderColor: colors.accent },
  small: {
    minHeight: layout.touchTarget,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  closed: { backgroundColor: colors.disabledSurface },
  faded: { opacity: 0.45 },
  text: { flexShrink: 1, fontSize: 16, lineHeight: 23, fontWeight: '700', textAlign: 'center' },
  smallText: { fontSize: 14, lineHeight: 20 },
});

/*
 * Draws one pill that is either a tab or a radio button. It keeps no state of its own: the row
 * passes `isChosen` in and changes it in answer to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { SteadyText } from './SteadyText';
import { Text } from './Text';

interface ChipProps {
  name: string;
  /** A tab sorts out what is shown; a radio button answers a question. */
  role: 'tab' | 'radio';
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One choice of `ChipRow` or `ChoiceRow`. */
export function Chip({ name, role, isChosen, disabled = false, onPress }: ChipProps) {
  // A tab reports its state as selected and a radio button as checked, so just the attribute that
  // fits the role is set. The looks don't depend on the role.
  return (
    <HighlightPressable
      accessibilityRole={role}
      {...(role === 'tab' ? { 'aria-selected': isChosen } : { 'aria-checked': isChosen })}
      disabled={disabled}
      opacity={0.6}
      style={[styles.chip, isChosen && styles.chosen, disabled && styles.off]}
      onPress={onPress}
    >
      <SteadyText>
        <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
      </SteadyText>
    </HighlightPressable>
  );
}

const { colors, layout, radius } = QUILLORA_TOKENS;

/**
 * `off` changes nothing but the opacity, so a disabled chip that is chosen still shows its accent
 * border and surface.
 */
const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  off: { opacity: 0.5 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  chosenName: { fontWeight: '800', color: colors.accent },
});

/*
 * Shows a labelled group of chips as radio buttons and reports the key of the one pressed. It
 * holds no state: look and accessibility state both follow from comparing each key with the chosen
 * one, so a press shows only after the parent has passed the new key back.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChoiceRowProps {
  label: string;
  /**
   * Keys have to differ within a row: they identify the chips for React, and two equal ones would
   * both appear chosen.
   */
  choices: readonly { key: string; label: string }[];
  /**
   * A value that equals none of the keys leaves every chip unchosen.
   */
  chosen: string;
  /**
   * Also called when the chosen chip is pressed again.
   */
  onChoose: (key: string) => void;
}

/** A few short answers of which one holds. */
export function ChoiceRow({ label, choices, chosen, onChoose }: ChoiceRowProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.row}>
      {choices.map(({ key, label: name }) => (
        <HighlightPressable
          key={key}
          accessibilityRole="radio"
          aria-checked={key === chosen}
          accessibilityLabel={name}
          style={[styles.chip, key === chosen && styles.chosen]}
          opacity={0.7}
          onPress={() => onChoose(key)}
        >
          <Text style={[styles.name, key === chosen && styles.chosenName]}>{name}</Text>
        </HighlightPressable>
      ))}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

/**
 * The styles chosen and chosenName come second in their style arrays, so they override the colours
 * and the weight of chip and name.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  chosenName: { fontWeight: '800', color: colors.accent },
});

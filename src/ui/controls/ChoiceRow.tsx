/*
 * Lays out radio chips that wrap onto further lines, and hands the key of a pressed one to the
 * caller, who passes it back as `chosen`.
 */
import { StyleSheet, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Chip } from './Chip';

interface ChoiceRowProps<Key extends string> {
  label: string;
  /**
   * Keys must differ from one another: they identify the chips to React and decide which one is
   * marked.
   */
  choices: readonly { key: Key; label: string }[];
  chosen: Key;
  disabled?: boolean;
  onChoose: (key: Key) => void;
}

/** A few short answers of which one holds. */
export function ChoiceRow<Key extends string>({ label, choices, chosen, disabled, onChoose }: ChoiceRowProps<Key>) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.row}>
      {choices.map(({ key, label: name }) => (
        <Chip
          key={key}
          name={name}
          role="radio"
          isChosen={key === chosen}
          disabled={disabled}
          onPress={() => onChoose(key)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: QUILLORA_TOKENS.spacing.sm },
});

/*
 * Turns a record of choices into a labelled chip row, generic over the keys so that `chosen` and
 * onChoose are held to the caller's own set.
 */
import { StyleSheet, View } from 'react-native';
import { ChipRow } from '@/ui/controls/ChipRow';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChoiceChipsProps<Key extends string> {
  label: string;
  /** What each choice is called. */
  choices: Record<Key, string>;
  chosen: Key;
  onChoose: (key: Key) => void;
}

/** A row of chips that says what it sorts out. */
export function ChoiceChips<Key extends string>({ label, choices, chosen, onChoose }: ChoiceChipsProps<Key>) {
  // Object.keys is typed as string[], hence the cast. Chips follow the order in which the record
  // was written, except that integer-like keys such as '7' would move to the front.
  const chips = (Object.keys(choices) as Key[]).map((tag) => ({ tag, name: choices[tag] }));
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <ChipRow label={label} chips={chips} chosen={chosen} onChoose={onChoose} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 0, minWidth: 28, fontSize: 14, fontWeight: '700', color: colors.secondary },
});

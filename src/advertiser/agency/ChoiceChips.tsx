import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChoiceChipsProps<Key extends string> {
  label: string;
  /** What each choice is called. */
  choices: Record<Key, string>;
  chosen: Key;
  onChoose: (key: Key) => void;
}

/** One of several, in a row that can be pulled sideways. */
export function ChoiceChips<Key extends string>({ label, choices, chosen, onChoose }: ChoiceChipsProps<Key>) {
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {(Object.keys(choices) as Key[]).map((key) => (
          <HighlightPressable
            key={key}
            accessibilityRole="radio"
            aria-checked={key === chosen}
            opacity={0.7}
            style={[styles.chip, key === chosen && styles.chosen]}
            onPress={() => onChoose(key)}
          >
            <Text style={[styles.text, key === chosen && styles.chosenText]}>{choices[key]}</Text>
          </HighlightPressable>
        ))}
      </ScrollView>
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { minWidth: 28, fontSize: 14, fontWeight: '700', color: colors.secondary },
  chips: { gap: spacing.sm },
  chip: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
  },
  chosen: { borderColor: colors.ink, backgroundColor: colors.ink },
  text: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  chosenText: { color: '#fff' },
});

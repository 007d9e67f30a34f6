/*
 * Draws a sideways scrolling row of chips and reports the key of the one that is pressed. It keeps
 * no choice itself: `chosen` comes from the parent, which has to pass the new key back before
 * another chip looks selected.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * `Key` is inferred from the chips, so `onChoose` gets the parent's own union of keys and not just
 * any string.
 */
interface ChipsProps<Key extends string> {
  /**
   * Keys must be unique, as they also tell React the chips apart.
   */
  chips: readonly { key: Key; label: string }[];
  /**
   * Wider than `Key`: a value that matches no chip is allowed and leaves all of them unselected.
   */
  chosen: string;
  onChoose: (key: Key) => void;
}

/** One of many, in a row that goes on to the side. */
export const Chips = <Key extends string>({ chips, chosen, onChoose }: ChipsProps<Key>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.inside}
  >
    {chips.map(({ key, label }) => (
      <HighlightPressable
        key={key}
        aria-selected={key === chosen}
        opacity={0.8}
        style={[styles.chip, key === chosen && styles.chosen]}
        onPress={() => onChoose(key)}
      >
        <Text style={[styles.label, key === chosen && styles.chosenLabel]}>{label}</Text>
      </HighlightPressable>
    ))}
  </ScrollView>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The negative margin of `row` and the padding of `inside` must stay equal: the first chip then
 * lines up with the page while the others scroll to the edge. `flexGrow: 0` keeps the scroll view
 * from taking spare height. `chosen` repeats two colours of `chip` and has to come after it in the
 * style array to win.
 */
const styles = StyleSheet.create({
  // To the edge of the window, past the page's own margin.
  row: { flexGrow: 0, marginHorizontal: -spacing.lg },
  inside: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.ink, backgroundColor: colors.ink },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.secondary },
  chosenLabel: { color: '#fff' },
});

import { ScrollView, StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface ChipRowProps<Tag extends string> {
  chips: readonly { name: string; tag: Tag }[];
  chosen: Tag;
  /** What the chips sort out, for those who can't see them. */
  label: string;
  onChoose: (tag: Tag) => void;
}

/** One choice out of more than a phone is wide. */
export function ChipRow<Tag extends string>({ chips, chosen, label, onChoose }: ChipRowProps<Tag>) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {chips.map(({ name, tag }) => {
        const isChosen = tag === chosen;
        return (
          <HighlightPressable
            key={tag}
            accessibilityRole="tab"
            aria-selected={isChosen}
            opacity={0.6}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onChoose(tag)}
          >
            <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
          </HighlightPressable>
        );
      })}
    </ScrollView>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  chips: { gap: spacing.sm, paddingHorizontal: layout.gutter },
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
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  chosenName: { fontWeight: '800', color: colors.accent },
});

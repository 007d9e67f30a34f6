import { ScrollView, StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Chip } from './Chip';

interface ChipRowProps<Tag extends string> {
  chips: readonly { name: string; tag: Tag }[];
  chosen: Tag;
  /** What the chips sort out, for those who can't see them. */
  label: string;
  onChoose: (tag: Tag) => void;
}

/** Sorts out what is shown by one choice out of more than a phone is wide. */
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
      {chips.map(({ name, tag }) => (
        <Chip key={tag} name={name} role="tab" isChosen={tag === chosen} onPress={() => onChoose(tag)} />
      ))}
    </ScrollView>
  );
}

const { layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  chips: { gap: spacing.sm, paddingHorizontal: layout.gutter },
});

import { StyleSheet, View } from 'react-native';
import type { BoardRace } from '@/event/candidates/electionCalendar';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const RACES: { race: BoardRace; name: string }[] = [
  { race: 'governor', name: '경기지사' },
  { race: 'district_head', name: '시장·군수·구청장' },
];

interface CategorySegmentProps {
  value: BoardRace;
  onChange: (race: BoardRace) => void;
}

export function CategorySegment({ value, onChange }: CategorySegmentProps) {
  return (
    <View role="tablist" aria-label="선거" style={styles.row}>
      {RACES.map(({ race, name }) => {
        const isChosen = race === value;
        return (
          <HighlightPressable
            key={race}
            accessibilityRole="tab"
            aria-selected={isChosen}
            opacity={0.7}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onChange(race)}
          >
            <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.ink },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: colors.secondary },
  chosenName: { fontWeight: '800', color: colors.ink },
});

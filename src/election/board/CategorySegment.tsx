/*
 * Lets voters switch between the two races of the board by a row of tabs. It keeps no state: the
 * chosen race comes in as value, and a press goes out through onChange.
 */
import { StyleSheet } from 'react-native';
import type { BoardRace } from '@/event/candidates/electionCalendar';
import { TabRow } from '@/ui/controls/TabRow';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Pairs of race and label, in the order handed to the tabs.
 */
const RACES: readonly [BoardRace, string][] = [
  ['governor', '경기지사'],
  ['district_head', '시장·군수·구청장'],
];

interface CategorySegmentProps {
  value: BoardRace;
  onChange: (race: BoardRace) => void;
}

export const CategorySegment = ({ value, onChange }: CategorySegmentProps) => (
  <TabRow label="선거" tabs={RACES} shown={value} look={styles} onShow={onChange} />
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The whole sheet goes to TabRow as its look, so these keys can't be renamed here alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tab: {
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
  text: { fontSize: 15, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.ink },
});

/*
 * Draws the races as tabs in a grid, each with its name and the number of its promotions. It keeps
 * no state: the parent passes the chosen category and the counts, and a press hands the pressed
 * category back. An unknown count appears as a dash, which keeps it apart from a real 0.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { ElectionCategoryCounts } from './categoryCounts';
import { ELECTION_PROMO_FILTER_CHIPS } from './promotionRules';

interface RaceGridProps {
  chosen: string;
  /**
   * Undefined and a map that lacks a race look the same here: that race gets a dash.
   */
  counts: ElectionCategoryCounts | undefined;
  /**
   * Also called for the tab that is already chosen.
   */
  onChoose: (category: string) => void;
}

/**
 * Four columns give each cell a width of 25%, so the eight chips fill two rows.
 */
const ELECTION_PROMO_GRID_COLUMNS = 4;

/** All races at a glance, with the number of candidates who promote themselves in each. */
export const RaceGrid = ({ chosen, counts, onChoose }: RaceGridProps) => (
  <View role="tablist" aria-label="선거 종류" style={styles.grid}>
    {ELECTION_PROMO_FILTER_CHIPS.map(({ category, name }) => {
      const isChosen = category === chosen;
      // Without a count the spoken label is the name alone, so a screen reader doesn't read out
      // the dash.
      const count = counts?.get(category);
      return (
        <View key={category} style={styles.cell}>
          <HighlightPressable
            accessibilityRole="tab"
            accessibilityLabel={count === undefined ? name : `${name} ${count}명`}
            aria-selected={isChosen}
            opacity={0.6}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onChoose(category)}
          >
            <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.name, isChosen && styles.chosenName]}>
              {name}
            </Text>
            <Text style={[styles.count, isChosen && styles.chosenName]}>{count?.toLocaleString('ko-KR') ?? '–'}</Text>
          </HighlightPressable>
        </View>
      );
    })}
  </View>
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The grid's negative margin cancels the padding of the outer cells, so the chips line up with the
 * content around them. That padding counts within the 25% width, so four cells still fit in a row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  cell: { width: `${100 / ELECTION_PROMO_GRID_COLUMNS}%`, padding: spacing.xs },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 58,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  count: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: colors.secondary },
  chosenName: { fontWeight: '800', color: colors.accent },
});

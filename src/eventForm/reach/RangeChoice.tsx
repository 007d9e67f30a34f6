/*
 * Draws one radio row for each range and hands the pressed one to `onChoose`. It keeps no choice
 * of its own: the highlight and the chip move only when the parent passes a new `range`.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { RadioRow } from '../components/RadioRow';
import type { ChosenRow } from '../formFields';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';

interface RangeChoiceProps {
  /** What is asked, for those who can't see the title above. */
  label: string;
  /**
   * Tags must differ, since they serve as React keys and decide which row is marked.
   */
  ranges: readonly ChosenRow[];
  /**
   * An empty string means that nothing is chosen yet.
   */
  range: ChosenRow | '';
  onChoose: (range: ChosenRow) => void;
}

/** Who gets to see the event: the whole country, or those who live close by. */
export const RangeChoice = ({ label, ranges, range, onChoose }: RangeChoiceProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.ranges}>
    {ranges.map((row) => {
      // Compared by tag because the chosen row may be a copy with its own radius, as `withRadius`
      // makes, and not the same object.
      const isChosen = range !== '' && range.tag === row.tag;
      return (
        <RadioRow
          key={row.tag}
          name={row.name}
          hint={row.desc}
          isChosen={isChosen}
          style={[pageStyles.option, isChosen && pageStyles.optionChosen]}
          onPress={() => onChoose(row)}
        >
          <View style={styles.texts}>
            <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{row.name}</Text>
            <Text style={pageStyles.optionText}>{row.desc}</Text>
          </View>
          {isChosen && <Text style={styles.chip}>선택됨</Text>}
        </RadioRow>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  ranges: { gap: 12 },
  texts: { flex: 1 },
  chip: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});

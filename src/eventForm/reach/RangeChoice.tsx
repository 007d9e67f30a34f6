import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ChosenRow } from '../formFields';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';

interface RangeChoiceProps {
  /** What is asked, for those who can't see the title above. */
  label: string;
  ranges: readonly ChosenRow[];
  range: ChosenRow | '';
  onChoose: (range: ChosenRow) => void;
}

/** Who gets to see the event: the whole country, or those who live close by. */
export const RangeChoice = ({ label, ranges, range, onChoose }: RangeChoiceProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.ranges}>
    {ranges.map((row) => {
      const isChosen = range !== '' && range.tag === row.tag;
      return (
        <HighlightPressable
          key={row.tag}
          accessibilityRole="radio"
          accessibilityLabel={row.name}
          aria-checked={isChosen}
          style={[pageStyles.option, styles.range, isChosen && pageStyles.optionChosen]}
          opacity={0.88}
          onPress={() => onChoose(row)}
        >
          <Icon
            name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
            color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.placeholder}
          />
          <View style={styles.texts}>
            <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{row.name}</Text>
            <Text style={pageStyles.optionText}>{row.desc}</Text>
          </View>
          {isChosen && <Text style={styles.chip}>선택됨</Text>}
        </HighlightPressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  ranges: { gap: 12 },
  range: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  chip: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});

/*
 * Draws one option of a radio group as a pressable card; it keeps no state, so the parent decides
 * which card is chosen and changes that on a press.
 */
import { StyleSheet } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

interface ChoiceCardProps {
  label: string;
  /**
   * Besides adding a second line and the accessibility hint, it switches the layout from the row
   * style to the card style; an empty string counts as absent.
   */
  text?: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of a few choices. */
export const ChoiceCard = ({ label, text, isChosen, onPress }: ChoiceCardProps) => (
  <HighlightPressable
    accessibilityRole="radio"
    accessibilityLabel={label}
    accessibilityHint={text}
    aria-checked={isChosen}
    style={[pageStyles.option, text ? styles.card : styles.row, isChosen && pageStyles.optionChosen]}
    opacity={0.85}
    onPress={onPress}
  >
    <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{label}</Text>
    {!!text && <Text style={pageStyles.optionText}>{text}</Text>}
  </HighlightPressable>
);

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexBasis: '45%', padding: 14 },
  /** Side by side only where a whole label has room. */
  row: { flexGrow: 1, flexBasis: 180, padding: 14 },
});

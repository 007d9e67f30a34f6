import { View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ChosenRow } from '../formFields';
import { EVENT_ADD_UI } from '../styles/palette';
import { sheetStyles } from '../styles/sheetStyles';

interface ChoiceRowsProps<Choice> {
  choices: readonly Choice[];
  /** As it came from the form: a draft brings a copy of the row, which is why tags are compared. */
  chosen: ChosenRow | '';
  onChoose: (choice: Choice) => void;
}

/** Rows of which one holds, each with a line that explains it. */
export function ChoiceRows<Choice extends ChosenRow>({ choices, chosen, onChoose }: ChoiceRowsProps<Choice>) {
  return (
    <View accessibilityRole="radiogroup">
      {choices.map((choice) => {
        const isChosen = chosen !== '' && chosen.tag === choice.tag;
        return (
          <HighlightPressable
            key={choice.tag}
            accessibilityRole="radio"
            accessibilityLabel={choice.name}
            aria-checked={isChosen}
            style={sheetStyles.row}
            opacity={0.5}
            onPress={() => onChoose(choice)}
          >
            <View style={sheetStyles.rowTexts}>
              <Text style={sheetStyles.name}>{choice.name}</Text>
              {!!choice.desc && <Text style={sheetStyles.desc}>{choice.desc}</Text>}
            </View>
            <Icon
              name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
              color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.border}
            />
          </HighlightPressable>
        );
      })}
    </View>
  );
}

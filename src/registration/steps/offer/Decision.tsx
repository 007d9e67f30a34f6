/*
 * Shows either a question with a confirming button or, once something is decided, the sentence
 * that says what it was. It remembers nothing itself: pressing calls onDecide, and the parent
 * answers by passing a text in decided.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

interface DecisionProps {
  question: string;
  text: string;
  button: string;
  label: string;
  onDecide: () => void;
  /** What was decided; empty while nothing is. */
  decided: string;
}

/** Asks the advertiser to say yes to what they chose, and then says what it was. */
export function Decision({ question, text, button, label, onDecide, decided }: DecisionProps) {
  // The button goes with the question, so the same decision can't be pressed twice; it comes back
  // as soon as the parent passes an empty text again, for example after the choice has changed.
  if (decided) {
    return (
      <View style={[pageStyles.infoBox, styles.area]}>
        <Text role="status" aria-live="polite" style={pageStyles.infoText}>
          {decided}
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.area}>
      <Text style={pageStyles.optionTitle}>{question}</Text>
      <Text style={pageStyles.optionText}>{text}</Text>
      <HighlightPressable
        accessibilityLabel={label}
        style={[sheetStyles.button, styles.button]}
        opacity={0.8}
        onPress={onDecide}
      >
        <Text style={sheetStyles.buttonText}>{button}</Text>
      </HighlightPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { marginTop: 20 },
  button: { marginTop: 12 },
});

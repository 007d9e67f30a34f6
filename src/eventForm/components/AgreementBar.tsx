/*
 * Draws a bar with a single button that acts as a checkbox. It keeps no state: `isAgreed` comes
 * from the parent and a press only calls `onPress`, so the tick appears once the parent passes the
 * new value. The same flag sets the border style, the text style and what screen readers are told.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';

interface AgreementBarProps {
  /**
   * Both the visible text and the label for screen readers.
   */
  text: string;
  isAgreed: boolean;
  /**
   * True if left out; false turns presses off and fades the button to half its opacity.
   */
  isActive?: boolean;
  /**
   * Gets no new value, so the parent has to work it out.
   */
  onPress: () => void;
}

/** Stays over the footer, and asks the advertiser whether the content is right. */
export const AgreementBar = ({ text, isAgreed, isActive = true, onPress }: AgreementBarProps) => (
  <View style={styles.bar}>
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={text}
      aria-checked={isAgreed}
      disabled={!isActive}
      style={[styles.button, isAgreed && pageStyles.optionChosen, !isActive && styles.inactive]}
      opacity={0.8}
      onPress={onPress}
    >
      <TickBox isTicked={isAgreed} />
      <Text style={[pageStyles.optionTitle, isAgreed && pageStyles.optionTitleChosen]}>{text}</Text>
    </HighlightPressable>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  inactive: { opacity: 0.5 },
});

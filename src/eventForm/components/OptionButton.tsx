/*
 * A pressable answer with an optional smaller caption under it. It holds no state: the parent
 * passes `isChosen` and changes it in response to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { pageStyles } from '../styles/pageStyles';

interface OptionButtonProps {
  text: string;
  caption?: string;
  isChosen: boolean;
  /**
   * Falls back to `text` alone, so a caption that matters to screen reader users has to be
   * included here by the caller.
   */
  accessibilityLabel?: string;
  onPress: () => void;
}

/** One of a few short answers that stand side by side. */
export function OptionButton({ text, caption, isChosen, accessibilityLabel = text, onPress }: OptionButtonProps) {
  return (
    <HighlightPressable
      accessibilityLabel={accessibilityLabel}
      aria-selected={isChosen}
      style={[pageStyles.option, styles.button, isChosen && pageStyles.optionChosen]}
      opacity={0.7}
      onPress={onPress}
    >
      <SteadyText>
        <Text style={[styles.text, isChosen && pageStyles.optionTitleChosen]}>{text}</Text>
        {!!caption && <Text style={styles.caption}>{caption}</Text>}
      </SteadyText>
    </HighlightPressable>
  );
}

/**
 * Growing from a basis of 0 gives buttons in one row equal widths whatever their text: three in
 * 300 get 100 each, less any gap.
 */
const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: 4,
  },
  text: { fontSize: 15, lineHeight: 22, fontWeight: '700', textAlign: 'center' },
  caption: { fontSize: 12, lineHeight: 17 },
});

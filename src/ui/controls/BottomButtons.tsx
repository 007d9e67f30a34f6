/*
 * Draws the filled and outlined buttons that confirm, go back or preview. `EditSaveButton` is
 * `NextButton` with another width, and the two outlined buttons share `OutlinedButton` and differ
 * only in text and style. None of them keeps state: the caller decides through `isActive` whether
 * a filled button can be pressed, while the outlined ones have no inactive form.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color, width } from '@/ui/theme/legacy';
import { eventRegistrationUi } from '@/ui/theme/metrics';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { SteadyText } from './SteadyText';
import { Text } from './Text';

interface FilledButtonProps {
  onPress: () => void;
  text?: string;
  /** Whether no other button stands beside it. */
  isAlone?: boolean;
  /**
   * Left out, it counts as false, and the button is grey and can't be pressed.
   */
  isActive?: boolean;
}

interface NextButtonProps extends FilledButtonProps {
  styleOverride?: StyleProp<ViewStyle>;
  /**
   * Replaces the accent colour only while the button is active.
   */
  activeBackgroundColor?: string;
}

export function NextButton({
  onPress,
  text = '다음',
  isAlone = false,
  isActive = false,
  styleOverride,
  activeBackgroundColor,
}: NextButtonProps) {
  // Later styles win, so the order matters: the width for standing beside another button beats one
  // from `styleOverride`, and the inactive surface comes last to cover any background set before
  // it.
  return (
    <HighlightPressable
      style={[
        styles.filled,
        styleOverride,
        !isAlone && styles.filledBesideAnother,
        isActive && activeBackgroundColor !== undefined && { backgroundColor: activeBackgroundColor },
        !isActive && styles.inactive,
      ]}
      opacity={0.5}
      disabled={!isActive}
      accessibilityLabel={text}
      onPress={onPress}
    >
      <SteadyText>
        <Text style={[styles.filledText, !isActive && styles.inactiveText]}>{text}</Text>
      </SteadyText>
    </HighlightPressable>
  );
}

/** Confirms the edit screens. */
export function EditSaveButton({ onPress, text = '확인', isAlone = false, isActive = false }: FilledButtonProps) {
  // `NextButton` is told that it stands alone in either case. Otherwise its own width for a button
  // beside another would come after `styles.editing` and undo it.
  return (
    <NextButton onPress={onPress} text={text} isAlone isActive={isActive} styleOverride={!isAlone && styles.editing} />
  );
}

interface OutlinedButtonProps {
  onPress: () => void;
  text?: string;
}

export function BackButton({ onPress, text = '이전' }: OutlinedButtonProps) {
  return <OutlinedButton onPress={onPress} text={text} style={styles.outlined} />;
}

/** Shows the result while editing. */
export function EditPreviewButton({ onPress, text = '미리 보기' }: OutlinedButtonProps) {
  // `styles.editing` must come second: it widens the button from `width * 100` to `width * 160`,
  // the same width as `EditSaveButton` beside it.
  return <OutlinedButton onPress={onPress} text={text} style={[styles.outlined, styles.editing]} />;
}

function OutlinedButton({ onPress, text, style }: { onPress: () => void; text: string; style: StyleProp<ViewStyle> }) {
  return (
    <HighlightPressable
      style={style}
      opacity={0.5}
      highlightColor={color.backgroundColor}
      accessibilityLabel={text}
      onPress={onPress}
    >
      <SteadyText>
        <Text style={styles.outlinedText}>{text}</Text>
      </SteadyText>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  filled: {
    width: '100%',
    // As wide as the cards of the page above it.
    maxWidth: 528,
    height: eventRegistrationUi.bottomButtonHeight,
    borderRadius: eventRegistrationUi.bottomButtonRadius,
    backgroundColor: colors.accent,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
  },
  filledBesideAnother: { width: Math.round(eventRegistrationUi.inputWidth * 0.72) },
  inactive: { backgroundColor: colors.disabledSurface },
  filledText: { fontSize: 16, fontWeight: '700', color: color.whiteTextColor },
  inactiveText: { color: colors.secondary },
  editing: { width: width * 160 },
  outlined: {
    width: width * 100,
    height: width * 48,
    borderRadius: width * 4,
    borderWidth: 1,
    borderColor: color.colorBorderColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  outlinedText: { fontSize: width * 16, fontWeight: '700', color: color.coloredTextColor },
});

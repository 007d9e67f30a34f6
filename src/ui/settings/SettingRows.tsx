/*
 * Draws the rows of a settings list: one with texts and a chevron, one with a switch, and one
 * whose icon gives way to a spinner. None of them keeps state: what they show comes in as props,
 * presses go out through callbacks, and a change is seen once the caller renders again. They share
 * one base style, so a change to it moves all three.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Switch } from '@/ui/controls/Switch';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color, height, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface TextRowProps {
  leftText: string;
  rightText?: string;
  additionalText?: string;
  /**
   * Does nothing by default, so a button row without it still reacts to the touch. It isn't used
   * when isButton is false.
   */
  onPressChild?: () => void;
  /** A row that only shows something has no chevron and takes no press. */
  isButton?: boolean;
}

export function MoreListWithText({
  leftText,
  rightText,
  additionalText,
  onPressChild = () => {},
  isButton = true,
}: TextRowProps) {
  // Shared by both forms below, so that they look alike but for the chevron. The double negation
  // turns an empty text into false: React Native doesn't allow a bare string inside a View, not
  // even an empty one.
  const content = (
    <>
      <Text style={styles.left}>{leftText}</Text>
      <View style={styles.rightSide}>
        {!!rightText && <Text style={styles.right}>{rightText}</Text>}
        {!!additionalText && <Text style={styles.additional}>{additionalText}</Text>}
        {isButton && <Icon name="chevron-right" size={width * 24} color={color.subTextColor2} />}
      </View>
    </>
  );
  if (!isButton) return <View style={styles.row}>{content}</View>;
  return (
    <HighlightPressable style={styles.row} opacity={0.5} onPress={onPressChild}>
      {content}
    </HighlightPressable>
  );
}

interface SwitchRowProps {
  leftText: string;
  additionalText?: string;
  value: boolean;
  /** Gets the new value from the switch, and nothing from a press on the row. */
  changeValue: (value?: boolean) => void;
}

/**
 * The caller must cope with a missing value, as a press on the row says only that something should
 * change. With value true, the switch passes false, while the row passes undefined.
 */
export function MoreListWithSwitch({ leftText, additionalText, value, changeValue }: SwitchRowProps) {
  // The box around the switch spans the full height of the row, and box-none lets touches beside
  // the switch fall through to the row beneath. Both parts carry the same label, as each can be
  // reached on its own.
  return (
    <View>
      <HighlightPressable
        style={[styles.row, styles.switchRow]}
        highlightColor="#f4f4f4"
        accessibilityLabel={leftText}
        onPress={() => changeValue()}
      >
        <View style={styles.leftSide}>
          <Text style={styles.left}>{leftText}</Text>
          {!!additionalText && <Text style={styles.explanation}>{additionalText}</Text>}
        </View>
      </HighlightPressable>
      {/* Over the row, not in it: a press on the switch must not count as one on the row too. */}
      <View pointerEvents="box-none" style={styles.switchPlace}>
        <Switch
          accessibilityLabel={leftText}
          value={value}
          onValueChange={changeValue}
          trackColor={{ false: '#e2e2e2', true: QUILLORA_TOKENS.colors.brandPrimary }}
        />
      </View>
    </View>
  );
}

interface LoadRowProps {
  leftText: string;
  onPressChild: () => void;
  /**
   * Whether the spinner stands in the place of the refresh icon. It doesn't disable the row, so
   * the caller decides what a press means meanwhile.
   */
  isIndicated?: boolean;
}

export function MoreListWithLoad({ leftText, onPressChild, isIndicated = false }: LoadRowProps) {
  return (
    <HighlightPressable style={styles.row} highlightColor="#f4f4f4" onPress={onPressChild}>
      <Text style={styles.left}>{leftText}</Text>
      {isIndicated ? (
        <ActivityIndicator size="small" color={QUILLORA_TOKENS.colors.brandPrimary} />
      ) : (
        <Icon name="refresh" size={width * 24} color={color.subTextColor} />
      )}
    </HighlightPressable>
  );
}

/**
 * The switch lies outside the row's layout, so switchRow keeps its place free: at a width factor
 * of 1 the right padding is 24 + 64 = 88, the 24 being the switch's distance from the edge. The
 * minimum height of 48 isn't scaled, so a row stays easy to hit on small screens.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    paddingVertical: height * 16,
    paddingHorizontal: width * 24,
    gap: width * 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  left: { flexShrink: 1, fontSize: width * 16, fontWeight: '700', color: color.defaultTextColor },
  leftSide: { flexShrink: 1 },
  explanation: { fontSize: width * 10, fontWeight: '500', color: color.subTextColor },
  rightSide: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: width * 4 },
  right: { flexShrink: 1, fontSize: width * 14, fontWeight: '700', color: color.subTextColor },
  additional: { fontSize: width * 14, fontWeight: '700', color: color.coloredTextColor },
  switchRow: { paddingRight: width * 24 + 64 },
  switchPlace: {
    position: 'absolute',
    top: 0,
    right: width * 24,
    bottom: 0,
    justifyContent: 'center',
  },
});

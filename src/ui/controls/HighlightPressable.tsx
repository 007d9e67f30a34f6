import { type ReactNode, useId } from 'react';
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { describedBy } from '@/platform/describedBy';
import { heldByKeys, pressedByKeys } from '@/platform/pressedByKeys';

type Described = Pick<
  PressableProps,
  | 'accessibilityRole'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'aria-busy'
  | 'aria-checked'
  | 'aria-selected'
  | 'aria-expanded'
  | 'testID'
  | 'onLayout'
  | 'onPressIn'
  | 'delayLongPress'
>;

export interface HighlightPressableProps extends Described {
  onPress: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Background while pressed; the surface keeps its own without one. */
  highlightColor?: string;
  opacity?: number;
  /** How far outside its edges a touch still counts. */
  hitSlop?: number;
  disabled?: boolean;
}

/** Browsers count the taps that follow each other on one spot. */
const isRepeated = (event: object) => 'detail' in event && Number(event.detail) > 1;

const HELD_MS = 500;

/** Whose tap was heard last. */
let lastPressed = '';

/** The press surface of nearly every button in the app. */
export function HighlightPressable({
  onPress,
  onLongPress,
  style,
  children,
  highlightColor,
  opacity = 1,
  hitSlop = 0,
  disabled = false,
  accessibilityRole = 'button',
  ...described
}: HighlightPressableProps) {
  const id = useId();
  // In a browser a button can't be selected, only pressed in.
  const pressedIn: object =
    Platform.OS === 'web' && accessibilityRole === 'button'
      ? { 'aria-pressed': described['aria-selected'], 'aria-selected': undefined }
      : {};
  const backgroundColor = highlightColor ?? StyleSheet.flatten(style)?.backgroundColor;
  return (
    <Pressable
      {...described}
      {...pressedIn}
      {...(onLongPress ? heldByKeys(onLongPress, described.delayLongPress ?? HELD_MS) : pressedByKeys)}
      onLongPress={onLongPress}
      ref={describedBy(described.accessibilityHint)}
      accessibilityRole={accessibilityRole}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={(event) => {
        // A double tap on what opens a dialog, or leaves a page, would press whatever appears in its place.
        if (isRepeated(event.nativeEvent) && lastPressed !== id) return;
        lastPressed = id;
        onPress();
      }}
      style={({ pressed }) => (pressed && !disabled ? [style, { backgroundColor, opacity }] : style)}
    >
      {hitSlop > 0 && Platform.OS === 'web' && <TouchMargin size={hitSlop} />}
      {children}
    </Pressable>
  );
}

/** Browsers know no touch margin: an empty surface that stands out behind the button takes its part. */
function TouchMargin({ size }: { size: number }) {
  return <View style={{ position: 'absolute', top: -size, right: -size, bottom: -size, left: -size }} />;
}

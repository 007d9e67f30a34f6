import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useId } from 'react';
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

interface Tap {
  /** In browsers, which count the taps that follow each other on one spot. */
  detail?: number;
  /** On phones, in milliseconds. */
  timestamp?: number;
  pageX?: number;
  pageY?: number;
}

/** How long a key is held for a long press. */
const HELD_MS = 500;

/** Less far than from one key of the screen lock to the next, which are typed as fast. */
const [DOUBLE_TAP_MS, DOUBLE_TAP_REACH] = [300, 24];

/** The tap that was heard last, and whose it was. */
let last: Tap & { id: string } = { id: '' };

function isRepeated({ detail, timestamp, pageX = 0, pageY = 0 }: Tap): boolean {
  if (detail !== undefined) return detail > 1;
  if (timestamp === undefined || last.timestamp === undefined) return false;
  const reach = Math.hypot(pageX - (last.pageX ?? 0), pageY - (last.pageY ?? 0));
  return timestamp - last.timestamp < DOUBLE_TAP_MS && reach < DOUBLE_TAP_REACH;
}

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
  const page = use(NavigationContext);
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
        // On a phone a page stays in sight while the next one slides over it: a second tap would open that twice. In a
        // browser only what lies over all pages, such as a sheet, can be pressed then.
        if (Platform.OS !== 'web' && page?.isFocused() === false) return;
        // A double tap on what opens a dialog, or leaves a page, would press whatever appears in its place.
        const tap: Tap = event.nativeEvent;
        if (isRepeated(tap) && last.id !== id) return;
        const { timestamp, pageX, pageY } = tap;
        last = { id, timestamp, pageX, pageY };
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

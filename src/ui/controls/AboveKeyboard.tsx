import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface AboveKeyboardProps extends ViewProps {
  /**
   * How much further down its content ends than its place in its parent says. A page leaves room for the phone's own
   * bar, which the keyboard covers: its content ends so much higher.
   */
  lowered?: number;
}

/**
 * A page or a sheet whose lower end a keyboard pushes up, also one that is up already: from one field to that of the next
 * page it stays, and the phone says nothing of it.
 */
export function AboveKeyboard({ lowered, style, ...props }: AboveKeyboardProps) {
  const { bottom } = useSafeAreaInsets();
  const shift = lowered ?? -bottom;
  const lowerEdge = useRef(0);
  const [covered, setCovered] = useState(0);

  const measure = () => {
    const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
    setCovered(keyboard ? Math.max(0, lowerEdge.current + shift - keyboard.screenY) : 0);
  };
  const measureNow = useEffectEvent(measure);
  useEffect(() => {
    const moves = (['keyboardDidShow', 'keyboardDidHide'] as const).map((move) =>
      Keyboard.addListener(move, () => measureNow()),
    );
    return () => {
      for (const move of moves) move.remove();
    };
  }, []);
  const follow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    lowerEdge.current = layout.y + layout.height;
    measure();
  };

  return <View {...props} style={[style, covered > 0 && { paddingBottom: covered }]} onLayout={follow} />;
}

import { Animated, StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '../styles/palette';

interface EventAddExampleDotProps {
  index: number;
  length: number;
  /** The page on which the examples stand, with a fraction while they move. */
  progress: Animated.Value;
}

const SIZE = 10;

/** One dot under the examples: full on its own page, and moving out as the examples move on. */
export function EventAddExampleDot({ index, length, progress }: EventAddExampleDotProps) {
  const own = { inputRange: [index - 1, index, index + 1], outputRange: [-SIZE, 0, SIZE] };
  // Examples that go round reach the first page again behind the last one.
  const again = { inputRange: [1, length - 1, length, length + 1], outputRange: [-SIZE, -SIZE, 0, SIZE] };
  const isFirstOfMany = index === 0 && length > 1;
  const translateX = progress.interpolate({
    inputRange: isFirstOfMany ? [...own.inputRange, ...again.inputRange] : own.inputRange,
    outputRange: isFirstOfMany ? [...own.outputRange, ...again.outputRange] : own.outputRange,
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.dot}>
      <Animated.View style={[styles.mark, { transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden', backgroundColor: EVENT_ADD_UI.border },
  mark: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: EVENT_ADD_UI.primary },
});

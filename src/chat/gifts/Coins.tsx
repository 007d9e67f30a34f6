/*
 * Plays one burst of five coins and then calls onEnd. A single value runs evenly from 0 to 1, and
 * each coin derives its place and opacity from it, shifted by its own start. With reduced motion
 * the coins only fade in and out at their landing places.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';

const useNativeDriver = Platform.OS !== 'web';

/** Where each coin flies to, and at which part of the time it starts. */
const COINS = [
  { x: -30, y: -50, start: 0 },
  { x: 4, y: -64, start: 0.08 },
  { x: 32, y: -44, start: 0.16 },
  { x: -14, y: -34, start: 0.24 },
  { x: 18, y: -56, start: 0.32 },
];

/** Coins that jump up once for points that were paid. */
export function Coins({ onEnd }: { onEnd: () => void }) {
  // Made once and kept across renders, so a new render doesn't start the coins over.
  const [time] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  // Lets the effect run once and still call the latest onEnd.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const run = Animated.timing(time, { toValue: 1, duration: 1600, easing: Easing.linear, useNativeDriver });
    // Stopping on unmount reports finished as false, so onEnd isn't called for a burst that was
    // cut short.
    run.start(({ finished }) => finished && end());
    return () => run.stop();
  }, []);

  return (
    <View style={styles.place} accessibilityLabel="포인트를 받았어요" aria-live="polite">
      {COINS.map(({ x, y, start }) => {
        // The last coin starts at 0.32, peaks at 0.62 and lands at 0.92, or 512, 992 and 1472 ms.
        // A start above 0.4 would land after 1 and break the rising input range.
        const [top, landed] = [start + 0.3, start + 0.6];
        const move = (inner: number, outer: number) =>
          time.interpolate({ inputRange: [0, start, top, landed, 1], outputRange: [0, 0, inner, outer, outer] });
        return (
          <Animated.View
            key={x}
            style={[
              styles.coin,
              {
                opacity: time.interpolate({
                  inputRange: [0, start, start + 0.05, landed, 1],
                  outputRange: [0, 0, 1, 1, 0],
                }),
                transform: isReduced
                  ? [{ translateX: x }]
                  : [{ translateX: move(x / 2, x) }, { translateY: move(y, 0) }],
              },
            ]}
          >
            <Text style={styles.letter}>P</Text>
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'flex-end',
    opacity: 0.9,
    pointerEvents: 'none',
  },
  coin: {
    position: 'absolute',
    bottom: 10,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: '#F2A900',
    borderRadius: 14,
    backgroundColor: '#FFD43B',
  },
  letter: { fontSize: 14, lineHeight: 18, fontWeight: '900', color: '#A66A00' },
});

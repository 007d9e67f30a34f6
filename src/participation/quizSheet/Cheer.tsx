/*
 * Shows a check mark that springs up to full size while colored sparks fly out from behind it. Two
 * animated values drive everything: one scales the disc, the other moves and fades all sparks
 * together. With reduced motion nothing runs and the disc alone is shown.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';

/**
 * The web has no native driver. Elsewhere it handles transforms and opacity but not layout
 * properties, so only the former may be animated here.
 */
const useNativeDriver = Platform.OS !== 'web';
const { colors } = QUILLORA_TOKENS;

const SPARKS = Array.from({ length: 14 }, (_, index) => {
  const angle = (index / 14) * 2 * Math.PI;
  // Sparks alternate between a far and a near ring, about 25.7 degrees apart, and y is flattened
  // to 0.72. Spark 0 ends at (96, 0), spark 1 near (67, 23).
  const reach = index % 2 ? 74 : 96;
  return {
    x: Math.cos(angle) * reach,
    y: Math.sin(angle) * reach * 0.72,
    color: [colors.brandPrimary, colors.brandGradientEnd, colors.success, '#FFC83D'][index % 4],
  };
});

/** The check mark of a right answer, which bursts into being. */
export function Cheer() {
  const [pop] = useState(() => new Animated.Value(0.4));
  const [burst] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();

  useEffect(() => {
    // The values then stay at 0.4 and 0, which is why the disc below gets no scale in that case:
    // it would remain small.
    if (isReduced) return;
    // The easing is fast at first: the burst reaches 0.8, where the sparks begin to fade, after
    // about 0.46 of its 1.1 seconds.
    const run = Animated.parallel([
      Animated.spring(pop, { toValue: 1, friction: 4, tension: 60, useNativeDriver }),
      Animated.timing(burst, { toValue: 1, duration: 1100, easing: Easing.out(Easing.cubic), useNativeDriver }),
    ]);
    run.start();
    return () => run.stop();
  }, [isReduced]);

  return (
    <View style={styles.place}>
      {!isReduced &&
        SPARKS.map((spark) => (
          <Animated.View
            key={spark.x}
            style={[
              styles.spark,
              {
                backgroundColor: spark.color,
                opacity: burst.interpolate({ inputRange: [0, 0.8, 1], outputRange: [1, 1, 0] }),
                transform: [
                  { translateX: burst.interpolate({ inputRange: [0, 1], outputRange: [0, spark.x] }) },
                  { translateY: burst.interpolate({ inputRange: [0, 1], outputRange: [0, spark.y] }) },
                ],
              },
            ]}
          />
        ))}
      <Animated.View style={[styles.disc, !isReduced && { transform: [{ scale: pop }] }]}>
        <Icon name="check-circle" size={56} color={colors.successDark} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: 14, alignItems: 'center', justifyContent: 'center' },
  spark: { position: 'absolute', width: 11, height: 11, borderRadius: 6 },
  disc: {
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.successSurface,
  },
});

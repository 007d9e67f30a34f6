import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

/** Start, middle and end of what changes together; `middle` says when the middle is reached, from 0 to 1. */
export interface Motion {
  opacity?: readonly [number, number, number];
  scale?: readonly [number, number, number];
  translateX?: readonly [number, number, number];
  middle?: number;
  durationMs: number;
  isLooped?: boolean;
}

export interface MovingProps extends Pick<ViewProps, 'accessibilityRole' | 'accessibilityLabel'> {
  /** As many as at first, whatever changes. */
  motions: readonly Motion[];
  /** Until then everything stands as it starts; what stops stays where it is. */
  isRunning: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Moves by itself, while the app's own code may do something else. */
export function Moving({ motions, isRunning, style, ...props }: MovingProps) {
  const [progress] = useState(() => motions.map(() => new Animated.Value(0)));
  useEffect(() => {
    if (!isRunning) return;
    const runs = motions.map(({ durationMs: duration, isLooped }, place) => {
      const value = progress[place] as Animated.Value;
      const once = Animated.timing(value, { toValue: 1, duration, useNativeDriver: true });
      return isLooped ? Animated.loop(once) : once;
    });
    for (const run of runs) run.start();
    return () => {
      for (const run of runs) run.stop();
    };
  }, [isRunning]);

  const moved = motions.map(({ opacity, scale, translateX, middle = 0.5 }, place) => {
    const through = ([...outputRange]: readonly number[]) =>
      progress[place]?.interpolate({ inputRange: [0, middle, 1], outputRange });
    const transform = [scale && { scale: through(scale) }, translateX && { translateX: through(translateX) }];
    const transforms = transform.filter((one) => one !== undefined);
    return [opacity && { opacity: through(opacity) }, transforms.length > 0 && { transform: transforms }];
  });
  return <Animated.View {...props} style={[style, moved]} />;
}

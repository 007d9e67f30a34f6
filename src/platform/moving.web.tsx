import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { Motion, MovingProps } from './moving';

const frameOf = ({ opacity, scale, translateX }: Motion, place: 0 | 1 | 2) => {
  const transform = [scale && `scale(${scale[place]})`, translateX && `translateX(${translateX[place]}px)`];
  return {
    ...(opacity && { opacity: opacity[place] }),
    ...((scale || translateX) && { transform: transform.filter(Boolean).join(' ') }),
  };
};

/** The browser draws each step by itself: React would have to draw everything inside anew for each. */
export function Moving({ motions, isRunning, style, ...props }: MovingProps) {
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!isRunning || !element) return;
    const runs = motions.map((motion) => {
      const { middle = 0.5, durationMs, isLooped } = motion;
      const frames = [frameOf(motion, 0), { ...frameOf(motion, 1), offset: middle }, frameOf(motion, 2)];
      const iterations = isLooped ? Number.POSITIVE_INFINITY : 1;
      return element.animate(frames, { duration: durationMs, iterations, easing: 'ease-in-out', fill: 'forwards' });
    });
    return () => {
      for (const run of runs) run.pause();
    };
  }, [isRunning]);

  return <View ref={view} {...props} style={[style, motions.map((motion) => frameOf(motion, 0))]} />;
}

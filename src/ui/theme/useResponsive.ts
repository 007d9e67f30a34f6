import { Dimensions, useWindowDimensions } from 'react-native';
import { clamp } from '@/core/values/clamp';

/** Sizes against a canvas of 360 × 800; letters stay near the size they were designed in. */
function scalesFor(window: { width: number; height: number }) {
  const across = window.width / 360;
  return {
    wp: (size: number) => Math.round(size * across),
    hp: (size: number) => Math.round((size * window.height) / 800),
    fs: (size: number) => Math.round(size * clamp(across, 0.85, 1.15)),
    isTablet: window.width >= 600,
    isLandscape: window.width > window.height,
  };
}

/** For the window the app started in. */
export const { wp, hp, fs } = scalesFor(Dimensions.get('window'));

/** Follows the window, unlike the sizes that are fixed when the app starts. */
export function useResponsive() {
  const { width, height } = useWindowDimensions();
  return { width, height, ...scalesFor({ width, height }) };
}

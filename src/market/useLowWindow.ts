import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { LOW_WINDOW } from '@/ui/controls/BarredScroll';

/**
 * Whether the window is too low for a head that stays in sight. A keyboard on the screen makes none: the field that it
 * is for would go with the head.
 */
export function useLowWindow(): boolean {
  const { width, height } = useWindowDimensions();
  const [tallest, setTallest] = useState({ width, height });
  if (width !== tallest.width || height > tallest.height) setTallest({ width, height });
  return tallest.height < LOW_WINDOW;
}

import { useState } from 'react';

/** Longer than two taps of one finger lie apart. */
export const DOUBLE_TAP_MS = 350;

/**
 * Whether something appeared only a moment ago. The second tap of a double tap then hits it, though it was meant for
 * what was there before.
 */
export function useJustShown(): () => boolean {
  // Known before anything is drawn: the second tap may come sooner than an effect.
  const [shownAt] = useState(Date.now);
  return () => Date.now() - shownAt < DOUBLE_TAP_MS;
}

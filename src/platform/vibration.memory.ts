/**
 * Collects each pattern as given, its leading pause still included.
 */
export const vibrations: number[][] = [];

export const vibrate = (pattern: number[]): void => {
  vibrations.push(pattern);
};

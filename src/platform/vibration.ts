import { Vibration } from 'react-native';

/** Milliseconds: a pause, a buzz, a pause, a buzz … */
export const vibrate = (pattern: number[]): void => Vibration.vibrate(pattern);

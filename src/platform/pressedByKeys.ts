import type { ViewProps } from 'react-native';

/** Given to whatever can be pressed and is no real button. On a phone every press comes the same way. */
export const pressedByKeys: Pick<ViewProps, 'onKeyDownCapture'> = {};

/** For what does something else when it is held. */
export const heldByKeys = (_hold: () => void, _delayMs: number) => pressedByKeys;

/** The same for a word in a text, which the keyboard would pass. */
export const reachedByKeys = pressedByKeys;

/** Browsers begin with a buzz. A computer doesn't move at all. */
export const vibrate = ([_pause, ...pattern]: number[]): void => {
  navigator.vibrate?.(pattern);
};

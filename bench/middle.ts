/** The median: one slow round says more about the machine than about the app. */
export const middle = (values: number[]): number =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

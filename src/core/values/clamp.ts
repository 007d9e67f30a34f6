/** The higher bound gives way when the two contradict each other. */
export const clamp = (value: number, low: number, high: number): number => Math.max(low, Math.min(value, high));

/** Nothing covers a phone in memory. */
export const watchTyping =
  (_listener: (isTyping: boolean) => void): (() => void) =>
  () => {};

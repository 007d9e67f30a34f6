/** A phone keeps an app that is put away; only a browser closes a page at once. */
export const askBeforeClosing = (): (() => void) => () => {};

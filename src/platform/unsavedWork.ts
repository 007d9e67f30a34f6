/** A phone keeps an app that is put away; only a browser closes a page at once. */
export const askBeforeClosing = (): (() => void) => () => {};

/** Whether a text stands in some field of the app, which starting anew would empty. A phone can't tell. */
export const holdsTypedText = (): boolean => true;

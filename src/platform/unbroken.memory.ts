/**
 * Hands the text back unchanged, as a plain string without elements.
 */
export const unbroken = (text: string) => text;

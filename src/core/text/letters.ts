/** Letters as a reader counts them: an emoji is one, though a text holds it as two. */
export const lettersIn = (text: string): number => [...text].length;

/** Cuts between letters, never through one. */
export const firstLetters = (text: string, count: number): string => [...text].slice(0, count).join('');

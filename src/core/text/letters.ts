/** Letters as a reader counts them: an emoji is one, though a text holds it as two. */
export const lettersIn = (text: string): number => [...text].length;

/** Cuts between letters, never through one. */
export const firstLetters = (text: string, count: number): string => [...text].slice(0, count).join('');

/** As much of a text as fits a limit that counts an emoji as two, without half an emoji at its end. */
export const firstUnits = (text: string, limit: number): string => text.slice(0, limit).replace(/[\uD800-\uDBFF]$/, '');

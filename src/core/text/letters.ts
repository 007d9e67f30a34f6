/** Letters as a reader counts them: an emoji is one, though a text holds it as two. */
export const lettersIn = (text: string): number => [...text].length;

/** Cuts between letters, never through one. */
export const firstLetters = (text: string, count: number): string => [...text].slice(0, count).join('');

/** As many whole words as there is room for. Only a first word that is longer is cut, between its letters. */
export function firstWords(text: string, count: number): string {
  const cut = firstLetters(text, count);
  const rest = text.slice(cut.length);
  if (!rest) return text;
  const whole = /^\s/.test(rest) ? cut : cut.replace(/\s+\S*$/, '');
  return whole.replace(/[\s,·:–-]+$/, '');
}

/** As much of a text as fits a limit that counts an emoji as two, without half an emoji at its end. */
export const firstUnits = (text: string, limit: number): string => text.slice(0, limit).replace(/[\uD800-\uDBFF]$/, '');

/** People set the blanks within a name as they like. */
export const withoutBlanks = (text: string): string => text.replace(/\s/g, '');

/** Blanks, and letters that nobody sees: fillers, marks for joining and for the way a text runs. */
const UNSEEN = /\s|\p{Cf}|\p{Mn}|[\u115f\u1160\u2800\u3164\uffa0]/gu;

export const isUnseen = (text: string): boolean => text.replace(UNSEEN, '') === '';

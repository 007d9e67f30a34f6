/** The end of "빵집이에요" and "나무예요", also as many write it: "나무에요", "나무예여". For a pattern, like the next one. */
export const IS = '이?[에예][요여]';

/** What makes a sentence of a word or a figure, for a pattern: "소금빵이요", "5,000원입니다". */
export const POLITE = `(?:이?요|${IS}|입니다|이?네요|이?랍니다)`;

/** What makes a sentence of a word or a figure, for a pattern: "소금빵이요", "5,000원입니다". */
export const POLITE = '(?:이?요|이?[에예]요|입니다)';

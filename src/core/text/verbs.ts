import { withoutSaying } from './withoutEnding';

/** All letters that end in one of these vowels, which the alphabet counts from 0. */
const endingIn = (...vowels: number[]): string =>
  Array.from({ length: 19 }, (_, consonant) =>
    String.fromCharCode(...vowels.map((vowel) => 0xac00 + (consonant * 21 + vowel) * 28)),
  ).join('');

/** How verbs end before another one, and hardly a thing does, for a pattern: "맡겨 줘요", "바꿔 주세요", "해 줘요". */
export const VERB_END = `[아어해와봐써내빼${endingIn(6, 10, 14)}]`;

/** What comes from elsewhere, for a pattern: "들어온", "따온", "나올", but not 보온. */
export const COMES = `[${endingIn(0, 4, 6, 9, 14)}][온올]`;
/** How words end that tell of the thing behind them, for a pattern: "구운 빵", "숙성한 고기", "만드는 잼". */
export const TELLS_OF = `(?:[은는운든한된린낸둔찐]|[끓절]인|튀긴|${COMES})`;

/** Behind ㅏ ㅐ ㅓ ㅔ ㅕ ㅘ ㅙ ㅝ, but for what is said of somebody or of a time: "어르신께요", "3시부터요". */
const IN_VERB = new RegExp(`(?<=[${endingIn(0, 1, 4, 5, 6, 9, 10, 14)}])(?<!께|에게|한테|에서|부터)요[\\s.!]*$`);

/** Whether the 요 of a text may belong to its verb: customers would read "포장은 맡겨" for "포장은 맡겨요". */
export const mayEndInVerb = (text: string): boolean => IN_VERB.test(text) && withoutSaying(text) === text;

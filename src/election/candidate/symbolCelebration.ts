/** How the step that takes the candidate's symbol celebrates it. */
export const ELECTION_SYMBOL_CELEBRATION_MS = 3000;
export const ELECTION_SYMBOL_CELEBRATION_FADE_MS = 450;
/** With both fades. */
export const ELECTION_SYMBOL_CELEBRATION_MIN_TOTAL_MS =
  ELECTION_SYMBOL_CELEBRATION_MS + 2 * ELECTION_SYMBOL_CELEBRATION_FADE_MS;
export const ELECTION_SYMBOL_CELEBRATION_SPEECH = '후보자 심볼이 등록되었습니다. 후보자 등록을 축하합니다!';
export const ELECTION_SYMBOL_CELEBRATION_TITLE = '후보자 등록 완료';
export const ELECTION_SYMBOL_CELEBRATION_BODY = '후보자 심볼이 등록되었습니다.\n후보자 등록을 축하합니다!';

const FIRST_SYLLABLE = 0xac00;
const LAST_SYLLABLE = 0xd7a3;

/** Whether a word ends in a consonant when it is read aloud in Korean. */
function endsClosed(word: string): boolean {
  const last = word.match(/[가-힣\da-z](?=[^가-힣\da-z]*$)/i)?.[0] ?? '';
  const code = last.charCodeAt(0);
  if (code >= FIRST_SYLLABLE && code <= LAST_SYLLABLE) return (code - FIRST_SYLLABLE) % 28 > 0;
  return /[013678lmnr]/i.test(last);
}

/** A name with the particle that fits its last sound: 소금빵을, 라떼를. */
export function withParticle(word: string, pair: '은/는' | '을/를' | '이/가'): string {
  const [closed, open] = pair.split('/');
  return word + (endsClosed(word) ? closed : open);
}

const FIRST_SYLLABLE = 0xac00;
const LAST_SYLLABLE = 0xd7a3;

/** Whether a word ends in a consonant when it is read aloud in Korean. */
function endsClosed(word: string): boolean {
  const last = word.match(/[가-힣\da-z](?=[^가-힣\da-z]*$)/i)?.[0] ?? '';
  const code = last.charCodeAt(0);
  if (code >= FIRST_SYLLABLE && code <= LAST_SYLLABLE) return (code - FIRST_SYLLABLE) % 28 > 0;
  return /[013678lmnr]/i.test(last);
}

const endsInL = (word: string) => {
  const code = word.charCodeAt(word.length - 1);
  return code >= FIRST_SYLLABLE && code <= LAST_SYLLABLE && (code - FIRST_SYLLABLE) % 28 === 8;
};

/** A name with the particle that fits its last sound: 소금빵을, 라떼를. */
export function withParticle(word: string, pair: '은/는' | '을/를' | '이/가' | '과/와' | '으로/로'): string {
  const [closed, open] = pair.split('/');
  // 서울로, but 정자동으로.
  if (pair === '으로/로' && endsInL(word)) return word + open;
  return word + (endsClosed(word) ? closed : open);
}

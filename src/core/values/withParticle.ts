const FIRST_SYLLABLE = 0xac00;
const LAST_SYLLABLE = 0xd7a3;
/** The place of ㄹ among the consonants that can end a syllable. */
const L = 8;

/** The consonant that a word ends in when it is read aloud in Korean; 0 for none. */
function lastConsonant(word: string): number {
  const last = word.match(/[가-힣\da-z](?=[^가-힣\da-z]*$)/i)?.[0] ?? '';
  const code = last.charCodeAt(0);
  if (code >= FIRST_SYLLABLE && code <= LAST_SYLLABLE) return (code - FIRST_SYLLABLE) % 28;
  if (/[178lr]/i.test(last)) return L;
  return /[036mn]/i.test(last) ? 1 : 0;
}

const PAIRS = ['은/는', '을/를', '이/가', '과/와', '으로/로'] as const;

/** A name with the particle that fits its last sound: 소금빵을, 라떼를. */
export function withParticle(word: string, pair: (typeof PAIRS)[number]): string {
  const [closed, open] = pair.split('/');
  const consonant = lastConsonant(word);
  // 서울로, but 정자동으로.
  const isOpen = consonant === 0 || (pair === '으로/로' && consonant === L);
  return word + (isOpen ? open : closed);
}

/** Calls something by another name in a text, with the particles that fit it. */
export function renamedIn(text: string, former: string, name: string): string {
  const [first = '', ...others] = text.split(former);
  return others.reduce((told, rest) => {
    const particle = /^(?:으로|[은는을를이가과와로])(?![가-힣])/.exec(rest)?.[0];
    const pair = particle && PAIRS.find((one) => one.split('/').includes(particle));
    return told + (pair ? withParticle(name, pair) + rest.slice(particle.length) : name + rest);
  }, first);
}

/** Behind these letters 이 belongs to a thing, for a pattern: 떡볶이, 목걸이, 바람막이, 차돌박이, 다육이. */
export const MAKES_THING = '(?:[볶걸꽂깎잡받떨맞돋닫]|[^젓]갈|[^천두주]막|[돌소]박|[란걀김]말|다육)';

/** "소금빵이" without its particle. The end of "장어구이" is none: behind a vowel stands 가. */
export function withoutParticle(word: string): string {
  const name = word.slice(0, -1);
  const fits = (['은/는', '을/를', '이/가'] as const).some((pair) => withParticle(name, pair) === word);
  return fits && !new RegExp(`${MAKES_THING}이$`).test(word) ? name : word;
}

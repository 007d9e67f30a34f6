import { withParticle } from './withParticle';

const PAIRS = ['은/는', '을/를', '이/가', '과/와', '으로/로'] as const;
const PARTICLE = /^(?:은|는|을|를|이|가|과|와|으로|로)(?![가-힣])/;
/** What may follow a name without a space, as in 성남시민과. Before other letters it is a part of some other word. */
const ENDINGS =
  '은|는|을|를|이|가|과|와|으로|로|의|도|만|께|께서|에|에서|에게|부터|까지|처럼|님|이랑|랑|하고|이라는|라는|입니다';

function whole(name: string): string {
  const escaped = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  const start = /^[가-힣]/.test(name) ? '(?<![가-힣])' : '';
  return start + escaped + (/[가-힣]$/.test(name) ? `(?=(?:민)?(?:${ENDINGS})?(?![가-힣]))` : '');
}

function joined(name: string, rest: string): string {
  const [particle = ''] = PARTICLE.exec(rest) ?? [];
  const pair = PAIRS.find((forms) => forms.split('/').includes(particle));
  return pair ? withParticle(name, pair) + rest.slice(particle.length) : name + rest;
}

/**
 * The text with other names in it, and the particles that fit them: 김이웃은 becomes 박하나는. All at once and the longest
 * first: a name may hold another one, and the new ones the former ones.
 */
export function replaceNames(text: string, names: [former: string, name: string][]): string {
  const nameOf = new Map(names.filter(([former]) => former));
  if (nameOf.size === 0) return text;
  const formers = [...nameOf.keys()].sort((one, other) => other.length - one.length);
  const parts = text.split(new RegExp(`(${formers.map(whole).join('|')})`));
  // Every second part is a name.
  return parts.reduceRight(
    (rest, part, place) => (place % 2 ? joined(nameOf.get(part) ?? part, rest) : part + rest),
    '',
  );
}

import { withParticle } from './withParticle';

const PAIRS = ['은/는', '을/를', '이/가', '과/와', '으로/로'] as const;
const PARTICLE = /^(?:은|는|을|를|이|가|과|와|으로|로)(?![가-힣])/;

function joined(name: string, rest: string): string {
  const [particle = ''] = PARTICLE.exec(rest) ?? [];
  const pair = PAIRS.find((forms) => forms.split('/').includes(particle));
  return pair ? withParticle(name, pair) + rest.slice(particle.length) : name + rest;
}

/** The text with another name in it, and the particles that fit that one: 김이웃은 becomes 박하나는. */
export function replaceName(text: string, former: string, name: string): string {
  if (!former || former === name) return text;
  const [start = '', ...rest] = text.split(former);
  return start + rest.map((part) => joined(name, part)).join('');
}

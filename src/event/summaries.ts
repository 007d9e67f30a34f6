import { firstUnits } from '@/core/text/letters';

/** How long the full text and its summary may be, by field. */
export const ELECTION_FIELD_LIMITS = {
  title: { full: 120, summary: 30 },
  pledge: { full: 300, summary: 100 },
  copywrite: { full: 200, summary: 80 },
  introduce: { full: 500, summary: 100 },
  profile: { full: 600, summary: 100 },
  benefit: { full: 120, summary: 60 },
  generic: { full: 200, summary: 80 },
} as const;

export type ElectionField = keyof typeof ELECTION_FIELD_LIMITS;

/** A long text in full, and as short as cards and panels want it. */
export interface ElectionDualContent {
  full_content: string;
  summary_content: string;
}

/** A pledge also says what it is about, for the chips and the headline of its card. */
export interface PledgeContent extends ElectionDualContent {
  keywords: string[];
  impactLine: string;
  displayTitle: string;
  displayBody: string;
}

const STOP_WORDS = new Set('그리고 또한 하여 위해 통해 대한 에서 으로 입니다 합니다 있습니다 됩니다'.split(' '));

/** On one line. */
const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

/**
 * What parts the items of a line: "1. 버스 2. 공원" has two, and "버스·공원 1.5배" is one. "2026. 6. 3." is a day, and so is
 * "6. 3.", but the first of three such numbers belongs to the list.
 */
const COMMON_MARK = /•|(?<!\S)(?<!\d\.\s)\d{1,2}(?:\)|\.(?!\s\d{1,2}\.(?!\s\d{1,2}\.)))(?!\d)/;

/** These part items only in a line that begins with one: "하루 3번." ends a sentence, and "교통 · 주차" is one thing. */
const OTHER_MARKS = [
  /(?<!\S)·(?=\s)/,
  /(?<!\S)-(?=\s)/,
  /(?<!\S)\d{1,2}\s?(?:번째?|호|순위)[.):]/,
  /(?<!\S)(?:제|약속|(?:핵심\s?)?공약)\s?\d{1,2}(?:번|호|공약)?[.):](?!\d)/,
  /(?<!\S)\(\d{1,2}\)/,
  /(?<!\S)[가나다라마바사아자차카타파하][.)]/,
  /(?<!\S)[A-Za-z][.)](?=\s)/,
  /(?<!\S)(?:첫째|둘째|셋째|넷째|다섯째)[.,:]/,
  /[①-⑳]/,
];

const otherMarkOf = (line: string) => OTHER_MARKS.find((mark) => line.trimStart().search(mark) === 0);

export const itemsOf = (text: string): string[] =>
  text
    .split('\n')
    .flatMap((line) => line.split(otherMarkOf(line) ?? COMMON_MARK))
    .map(tidy)
    .filter(Boolean);

const isList = (text: string) => /^\s*([•·-]\s|\d{1,2}[.)](?!\d))/.test(text) || otherMarkOf(text) !== undefined;

/** The lines stay: what was written as a list is read as one. */
export const clipToLimit = (text: string, limit: number = ELECTION_FIELD_LIMITS.generic.full): string => {
  const lines = text.split('\n').map(tidy).join('\n');
  const tidied = lines.replace(/\n{3,}/g, '\n\n').trim();
  return firstUnits(tidied, Math.max(1, limit || ELECTION_FIELD_LIMITS.generic.full)).trim();
};

/** "2027. 3. 1.까지", "2027.3.1까지", "3. 1." */
const DAY =
  /(?:\d{4}\.\s?\d{1,2}\.(?:\s?\d{1,2}(?:\.(?!\d)|(?=까지|부터|에|[\s)~]|$)))?|(?<!\d)\d{1,2}\.\s\d{1,2}\.(?!\d))(?:까지|부터|에)?/g;

/** "3억 5,000만 원" is one amount: its last part alone would tell of another. */
const AMOUNT = /\d[\d,.]*[조억만천백]+(?:\s\d[\d,.]*[억만천백]+)*(?:\s\d[\d,.]*(?=\s?원))?/g;

/** Hashtags first, then the longer words, then the two-letter ones. */
export function extractKeywords(text: string, max = 4): string[] {
  const whole = text.trim();
  const tags = [...whole.matchAll(/#([가-힣\w]{2,10})/g)].map((match) => match[1] ?? '');
  const words = new Map<string, string>();
  // Within a number all signs belong to it: "1,000호", "1.5배", "30%". A day says nothing of what the text is about.
  const told = whole.replace(DAY, ' ').replace(AMOUNT, (amount) => amount.replace(/\s/g, ''));
  for (const piece of told.split(/(?:[\s•|]|(?<!\d)[,·/]|[,·/](?!\d))+/)) {
    const word = piece.replace(/(?<!\d)[^\w가-힣#]|[^\w가-힣#%](?!\d)/g, '');
    const known = words.has(word.toLowerCase());
    if (word.length >= 2 && word.length <= 12 && !STOP_WORDS.has(word) && !known) words.set(word.toLowerCase(), word);
  }
  const byLength = [...words.values()].sort((a, b) => Number(b.length >= 3) - Number(a.length >= 3));
  const found = [...new Set([...tags, ...byLength])].slice(0, max);
  return found.length === 0 && whole.length >= 2 ? [clipToLimit(whole, 8)] : found;
}

/** A stop after a figure belongs to a day, as in "2027. 3. 1.까지". */
export const SENTENCE_END = /(?<=[!?…]|(?<!\d)\.)\s/;

/** The first sentence, or the first item of a list, cut between two words where that doesn't cost too much of it. */
export function buildImpactLine(text: string, max = 52): string {
  const [begin = ''] = isList(text) ? itemsOf(text) : [tidy(text)];
  const first = begin.split(SENTENCE_END)[0] ?? '';
  if (first.length <= max) return first;
  const cut = first.slice(0, max);
  const gap = cut.lastIndexOf(' ');
  const line = (gap > 0.55 * max ? cut.slice(0, gap) : cut).trim();
  return /[.!?…]$/.test(line) ? line : `${line}…`;
}

/** The pledges of a text, each as short as a quiz or another text tells it. */
export const pledgesIn = (text: string): string[] => itemsOf(text).map((pledge) => buildImpactLine(pledge));

export function autoSummarize(text: string, max = 80): string {
  const short = isList(text) ? itemsOf(clipToLimit(text)).join(' · ') : tidy(clipToLimit(text));
  if (short.length <= max) return short;
  const impact = buildImpactLine(short, max);
  if (impact.length <= max) return impact;
  return clipToLimit(`${extractKeywords(short, 3).join(' · ')} — ${buildImpactLine(short, max - 12)}`, max);
}

export function structurePledgeSummary(text: string): PledgeContent {
  const { full, summary } = ELECTION_FIELD_LIMITS.pledge;
  const pledge = clipToLimit(text, full);
  // One a line, as a rule.
  const items = itemsOf(pledge);
  const keywords = extractKeywords(items.join(' '));
  const impact = buildImpactLine(items[0] ?? '', 56);
  return {
    full_content: pledge,
    summary_content: clipToLimit(keywords.length > 0 ? `${keywords.join(' · ')} — ${impact}` : impact, summary),
    keywords,
    impactLine: impact,
    displayTitle: keywords.map((keyword) => `[${keyword}]`).join(' ') || '[핵심 공약]',
    displayBody: impact,
  };
}

export function createDualContent(text: string, field: ElectionField = 'generic'): ElectionDualContent {
  if (field === 'pledge') return structurePledgeSummary(text);
  const limits = ELECTION_FIELD_LIMITS[field];
  const full = clipToLimit(text, limits.full);
  return { full_content: full, summary_content: clipToLimit(autoSummarize(full, limits.summary), limits.summary) };
}

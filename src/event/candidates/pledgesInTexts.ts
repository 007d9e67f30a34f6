import { replaceNames } from '@/core/values/replaceNames';
import { extractKeywords, SENTENCE_END } from '../summaries';

/** Whose pledges they are. What says who that is stands in many texts, whatever these promise. */
interface Promiser {
  candidateName?: string;
  region?: string;
}

/** What a pledge says beside whose it is. */
function wordsOf(pledge: string, { candidateName = '', region = '' }: Promiser): string[] {
  const names = [candidateName, ...region.split(' ')].filter(Boolean);
  const words = extractKeywords(pledge, pledge.length);
  const others = words.filter((word) => !names.some((name) => word.startsWith(name) || name.startsWith(word)));
  return others.length > 0 ? others : words;
}

/** The words by which a pledge is recognised. Its figures are the first thing that other words for it leave out. */
function pointsOf(pledge: string, promiser: Promiser): string[] {
  const words = wordsOf(pledge, promiser);
  const points = words.filter((word) => !/^\d/.test(word));
  return (points.length > 0 ? points : words).slice(0, 2);
}

const tells = (text: string, pledge: string, words: string[]) =>
  text.includes(pledge) || words.every((word) => text.includes(word));

/** Whether a text speaks of a pledge, be it in other words: "정자일로에 보행등을 놓겠습니다" tells of "정자일로 보행등 200개". */
export const tellsPledge = (text: string, pledge: string, promiser: Promiser): boolean =>
  tells(text, pledge, pointsOf(pledge, promiser));

/** The first pledge that a text goes on telling though the candidate no longer makes it; empty where there is none. */
export const withdrawnPledgeIn = (
  text: string,
  former: readonly string[],
  now: readonly string[],
  promiser: Promiser,
): string =>
  former.find((pledge) => {
    if (!pledge || !tellsPledge(text, pledge, promiser)) return false;
    // Two pledges for one library begin alike: where a text quotes the one, the other has to say all of it.
    const told = text.includes(pledge) ? wordsOf(pledge, promiser) : pointsOf(pledge, promiser);
    return !now.some((kept) => tells(kept, pledge, told));
  }) ?? '';

/** The texts that go on telling a withdrawn pledge, each with that pledge. */
export const withdrawnPledgesIn = <Field extends string>(
  texts: Readonly<Record<Field, string>>,
  former: readonly string[],
  now: readonly string[],
  promiser: Promiser,
): { field: Field; pledge: string }[] =>
  (Object.keys(texts) as Field[]).flatMap((field) => {
    const pledge = withdrawnPledgeIn(texts[field], former, now, promiser);
    return pledge ? [{ field, pledge }] : [];
  });

/** What is left of such a pledge, as the subject of a sentence. */
export const leftOfPledge = (pledge: string): string => `지금은 공약에 없는 ‘${pledge}’ 내용이`;

/** What has taken the place of each text that is gone from a list; nothing where the list got shorter. */
export function successorsOf(former: readonly string[], now: readonly string[]): [gone: string, successor: string][] {
  const added = now.filter((text) => text && !former.includes(text));
  const gone = former.filter((text) => text && !now.includes(text));
  return gone.flatMap((text, place) => (added[place] ? [[text, added[place]]] : []));
}

/** A text of the app's own after a change of the pledges: it names the new ones, or leaves out what it said of them. */
export function followPledgesIn(
  text: string,
  former: readonly string[],
  now: readonly string[],
  promiser: Promiser,
): string {
  if (former.every((pledge) => now.includes(pledge))) return text;
  const lines = replaceNames(text, successorsOf(former, now)).split('\n');
  const left = lines.flatMap((line) => {
    const sentences = line
      .split(SENTENCE_END)
      .filter((sentence) => !withdrawnPledgeIn(sentence, former, now, promiser));
    return line && sentences.length === 0 ? [] : sentences.join(' ');
  });
  return left.join('\n').trim();
}

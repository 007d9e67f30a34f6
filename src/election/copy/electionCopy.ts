/*
 * Gets the slogans and the introduction of a candidate's promotion, preferring what the server
 * writes and filling in from the app's own words. Both generators send the context through
 * requestElectionCopy, read the answer leniently, log the length of the result and return it with
 * a source label. An unreadable answer arrives as an empty row and ends in the fallback, while a
 * lost one throws, so callers have to catch that.
 */
import { firstUnits } from '@/core/text/letters';
import { readList, readText, textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { UNNAMED_CANDIDATE } from './aiContext';
import { requestElectionCopy } from './requestElectionCopy';
import { buildSmartVictorySlogans, type ElectionSloganCandidate, normalizeSloganCandidates } from './slogans';

const INTRO_LENGTH = 500;

export const logWritten = (field: string, { candidateName }: ElectionAiContext, generatedLength: number): void =>
  console.log('[AI_COPY_GENERATED]', { field, candidateName, generatedLength });

interface WrittenSlogans {
  candidates: ElectionSloganCandidate[];
  /** "smart_suggest" for the app's own. */
  source: 'gpt' | 'gpt_partial' | 'smart_suggest';
}

/** Always three; where the server writes fewer, the app's own fill the list. Fails when no answer comes. */
export async function generateElectionSlogans(context: ElectionAiContext): Promise<WrittenSlogans> {
  const own = buildSmartVictorySlogans(context);
  const answer = await requestElectionCopy('slogan', context);
  // Blank entries are dropped before counting, since the count decides both the fallback below and
  // the source label.
  const listed = readList(answer, 'candidates').map(textOf).filter(Boolean);
  const written = listed.length > 0 ? listed : [readText(answer, 'text')].filter(Boolean);
  // Written slogans come first and the list is cut at three: one written slogan is followed by the
  // first two of the app's own, two by the first alone.
  const candidates = written.length > 0 ? normalizeSloganCandidates([...written, ...own.map(({ text }) => text)]) : own;
  const source = written.length >= 3 ? 'gpt' : 'gpt_partial';
  logWritten('slogan', context, candidates.map(({ text }) => text).join('').length);
  return { candidates, source: written.length > 0 && answer.ok === true ? source : 'smart_suggest' };
}

/** Says nothing in the candidate's name that they haven't said themselves. */
function ownIntro({ region, candidateName, pledges }: ElectionAiContext): string {
  // The placeholder stands without the title 후보, which is added to a real name only.
  const who = candidateName && candidateName !== UNNAMED_CANDIDATE ? `${candidateName} 후보` : UNNAMED_CANDIDATE;
  const promised = pledges
    .split('\n')
    .filter(Boolean)
    .map((pledge) => `「${pledge}」`)
    .join(', ');
  // With no pledges the second part is an empty string and is filtered out, leaving just the
  // sentence that names the candidate. Trimming removes the leading blank that an empty region
  // leaves.
  return [`${region} ${who}입니다.`.trim(), promised && `${withParticle(promised, '을/를')} 약속합니다.`]
    .filter(Boolean)
    .join(' ');
}

/** Fails when no answer comes. */
export async function generateElectionIntro(
  context: ElectionAiContext,
): Promise<{ text: string; source: 'gpt' | 'fallback' }> {
  const answer = await requestElectionCopy('intro', context);
  const written = readText(answer, 'text', 'intro');
  const text = firstUnits(written || ownIntro(context), INTRO_LENGTH);
  logWritten('intro', context, text.length);
  return { text, source: written && answer.ok === true ? 'gpt' : 'fallback' };
}

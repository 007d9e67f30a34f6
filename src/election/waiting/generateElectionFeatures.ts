/*
 * Asks the server for tags, keywords, a summary and a topic that describe a candidate, and derives
 * them from pledges and career when the answer holds neither tags nor keywords. The result says
 * which of the two it is.
 */
import { firstUnits } from '@/core/text/letters';
import { readList, readRecord, readText, textOf } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { logWritten } from '../copy/electionCopy';
import { requestElectionCopy } from '../copy/requestElectionCopy';

interface ElectionFeatures {
  tags: string[];
  keywords: string;
  summary: string;
  topic: string;
}

/**
 * The order here is the order of the resulting tags, and the first match also becomes the summary.
 */
const TAGS: [RegExp, string][] = [
  [/교통|도로|주차/, '교통·생활 인프라 중심'],
  [/청년|일자리|취업/, '청년·일자리 정책'],
  [/복지|돌봄|보육|아이/, '생활 복지 강화'],
  [/소상공인|자영|상권/, '소상공인·상권 지원'],
];

function fallbackFeatures({ pledges, career }: ElectionAiContext): ElectionFeatures {
  const found = TAGS.filter(([words]) => words.test(`${pledges} ${career}`)).map(([, tag]) => tag);
  const tags = found.length > 0 ? found : ['지역 밀착형 정책', '생활 문제 해결'];
  // Only the first line counts, cut to 20 units; an empty one falls through to the general topic.
  const topic = firstUnits(pledges.split('\n')[0] ?? '', 20) || '지역 발전';
  return { tags, keywords: tags.slice(0, 3).join(', '), summary: tags[0] ?? '', topic };
}

/** Fails when no answer comes. */
export async function generateElectionFeatures(
  context: ElectionAiContext,
): Promise<ElectionFeatures & { source: 'gpt' | 'fallback' }> {
  const answer = await requestElectionCopy('features', context);
  // The features may be nested in the answer or lie at its top level.
  const written = readRecord(answer, 'features') ?? answer;
  const tags = readList(written, 'tags').map(textOf).filter(Boolean);
  const keywords = readText(written, 'keywords');
  const isWritten = tags.length > 0 || keywords !== '';
  const features = isWritten
    ? { tags, keywords, summary: readText(written, 'summary'), topic: readText(written, 'topic') }
    : fallbackFeatures(context);
  logWritten('features', context, JSON.stringify([features.tags, features.keywords, features.summary]).length);
  // Usable features alone aren't enough: without ok being exactly true they are still marked as
  // fallback.
  return { ...features, source: isWritten && answer.ok === true ? 'gpt' : 'fallback' };
}

/*
 * Picks main points from the pledges: each theme takes the first line with one of its words, or
 * else the line at its own place, and repeated titles are dropped at the end.
 */
import { firstUnits } from '@/core/text/letters';
import { withParticle } from '@/core/values/withParticle';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { itemsOf } from '@/event/summaries';

const HIGHLIGHT_CATEGORIES = [
  { id: 'livelihood', label: '생활·경제', words: /교통|주차|일자리|상권|소상공|경제|물가|주거|도로|인프라/ },
  { id: 'welfare', label: '복지·연대', words: /복지|돌봄|보육|아이|노인|건강|교육|의료|취약/ },
  { id: 'future', label: '미래·혁신', words: /청년|혁신|디지털|환경|에너지|미래|산업|기술|스마트/ },
];

export interface PledgeHighlight {
  /** That of its theme, as is the label. */
  id: string;
  label: string;
  title: string;
  summary: string;
}

/** One pledge for each theme, taken in turn where none speaks of it. Whoever makes fewer has fewer main points. */
export function extractPledgeHighlights({
  pledges,
  candidateName,
}: Pick<ElectionAiContext, 'pledges' | 'candidateName'>): PledgeHighlight[] {
  const lines = itemsOf(pledges).filter((pledge) => pledge.length >= 4);
  const name = candidateName || '후보';
  const highlights = HIGHLIGHT_CATEGORIES.map(({ id, label, words }, place) => {
    const line = lines.find((pledge) => words.test(pledge)) ?? lines[place % lines.length];
    // Without usable lines, place % 0 is NaN and finds nothing, so each theme gets a general text.
    if (!line) {
      const summary = `${withParticle(name, '은/는')} ${label} 분야에서 지역 맞춤형 실행 계획을 제시합니다.`;
      return { id, label, title: `${label} 핵심 공약`, summary };
    }
    const summary = `${name}의 ${label} 우선 과제: ${firstUnits(line, 120)}`;
    return { id, label, title: firstUnits(line, 56), summary };
  });
  // Of "교통 개선" and "청년 지원", the second serves both welfare, by its place, and future, by its word.
  // The earlier theme keeps it, which leaves two highlights.
  return highlights.filter(({ title }, place) => highlights.findIndex((one) => one.title === title) === place);
}

/*
 * Checks how an election promotion gets its estimates, its type, its main points and its texts.
 * The plain functions are called with small inputs whose results are fixed numbers or strings. The
 * asynchronous ones run against a mocked APIfetch that gives a good answer, a partial one, an
 * error or no answer at all, and must end with usable texts in each case. The mock and the
 * registration form are shared by the tests, so a test that reaches the server sets its own answer
 * first.
 */
import { APIfetch } from '@/core/http/calls';
import { writeForm } from '@/eventForm/formFields';
import { buildElectionAiContext } from '../copy/aiContext';
import { runAutoPledgeSourcing } from './autoSourcing';
import { estimatePromoPerformanceMetrics, hashSeed } from './estimates';
import { extractPledgeHighlights } from './pledgeHighlights';
import { analyzePledgePdfStrategy, generatePromoCopyVariants } from './promoCopies';
import { enrichCoreStrategies, recommendPromoType } from './recommendations';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

/**
 * The answer stays in place for later calls too, until another one is set. The cast lets a test
 * serve bodies that don't fit the declared type.
 */
const serve = (data: unknown, status = 200) => jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

const unnamed = { ...buildElectionAiContext(), candidateName: '' };
const context = { ...unnamed, candidateName: '김하나', region: '성남시', pledges: '마을버스 증편\n공공 어린이집' };

test('the same candidate always sees the same estimates', () => {
  // The sum behind it is 97 × 31² + 98 × 31 + 99 = 96354, with the character codes of "abc".
  // Another way of hashing would change the estimates that candidates have already seen.
  expect(hashSeed('abc')).toBe(96354);
  const { reachPct, responseIndex, bars } = estimatePromoPerformanceMetrics({
    candidateName: 'a',
    region: 'b',
    pledges: 'c',
  });
  expect([reachPct, responseIndex, ...bars.map(({ value }) => value)]).toEqual([70, 70, 70, 70, 70, 72]);
});

// The long pledges have 10 + 190 = 200 characters. With five days left they give a meeting, even
// where dDay is a string. In the fourth row daysToElection is 40 and dDay is 5, and the result is
// "policy", so daysToElection wins.
test.each([
  ['타운홀 미팅', { daysToElection: 10 }, 'rally'],
  ['타운홀 미팅', { daysToElection: 30 }, 'rally'],
  [`예산 공개 간담회 ${'가'.repeat(190)}`, { dDay: '5' }, 'rally'],
  [`예산 공개 간담회 ${'가'.repeat(190)}`, { daysToElection: 40, dDay: 5 }, 'policy'],
  ['가'.repeat(120), {}, 'policy'],
  ['', {}, 'policy'],
])('%#: the pledges and the days left decide between policies and a meeting', (pledges, meta, type) =>
  expect(recommendPromoType({ ...unnamed, pledges }, meta)).toBe(type),
);

test('each theme finds its pledge, without the number of the list and with the year', () => {
  const titles = (pledges: string) =>
    extractPledgeHighlights({ pledges, candidateName: '김하나' }).map(({ title }) => title);
  // The result doesn't follow the order of the lines. "1. ", "- " and "2. " go, but the digits of
  // "2027년" belong to the title and must stay.
  expect(titles('1. 청년 주택\n- 방과 후 돌봄\n2. 2027년 도로 정비')).toEqual([
    '2027년 도로 정비',
    '방과 후 돌봄',
    '청년 주택',
  ]);
  expect(titles('걷기 좋은 길')).toEqual(['걷기 좋은 길']);
  expect(titles('')[0]).toBe('생활·경제 핵심 공약');
});

test('attention is estimated for each main point', () => {
  // Titles of one, two and three characters: each further character adds 6 here, and the label
  // changes between 82 and 88.
  const points = ['가', '나나', '다다다'].map((title) => ({ id: title, label: '', title, summary: '' }));
  const enriched = enrichCoreStrategies(points, { candidateName: 'a', region: 'b' });
  expect(enriched.map(({ heatScore, heatLabel }) => [heatScore, heatLabel])).toEqual([
    [82, '화제'],
    [88, '급상승'],
    [94, '급상승'],
  ]);
});

test('the texts come from the server only when all three are there', async () => {
  // What a text lacks is filled in by its place, so the first becomes "emotional" and the third
  // "vision", while the second keeps its own tone as id. The fourth is dropped.
  serve({ variants: [{ text: '하나' }, { tone: 'own', label: '내 글', text: '둘' }, { text: '셋' }, { text: '넷' }] });
  const written = await generatePromoCopyVariants(context);
  expect(written.variants.map(({ id, label, text }) => [id, label, text])).toEqual([
    ['emotional', '감성형', '하나'],
    ['own', '내 글', '둘'],
    ['vision', '미래비전형', '셋'],
  ]);
  // One blank text is enough to turn down the whole answer; the two good ones aren't mixed with
  // the app's own.
  serve({ variants: [{ text: '하나' }, { text: ' ' }, { text: '셋' }] });
  const own = await generatePromoCopyVariants(context);
  expect(own.source).toBe('fallback');
  expect(own.variants[1]?.text).toBe(
    '마을버스 증편·공공 어린이집을 추진합니다. 김하나 후보에게 궁금한 점을 물어봐 주세요.',
  );
  // Nine pledges of 40 characters make 360 before any separator, so a text that listed them all
  // would break the limit of 300. The pattern asks for a list that is cut short with "등".
  const many = {
    ...context,
    pledges: Array(9)
      .fill(`${'가'.repeat(39)}길`)
      .join('\n'),
  };
  for (const { text } of (await generatePromoCopyVariants(many)).variants) {
    expect(text).toMatch(/(가+길·){3}가+길 등/);
    expect(text.length).toBeLessThan(300);
  }
});

test('a lost answer costs the candidate nothing but the server’s words', async () => {
  jest.mocked(APIfetch).mockRejectedValue(new Error('Request aborted: timeout'));
  const { draftLines, source } = await analyzePledgePdfStrategy(context, { pdfUrl: '', textExcerpt: '공약집' });
  expect([draftLines.length, source]).toEqual([3, 'fallback_excerpt']);
  expect(draftLines[0]).toBe('핵심 공약 「마을버스 증편」을 김하나가 가장 먼저 실행할 우선 과제로 제시합니다.');
});

test.each([
  ['pledge', 'policy'],
  ['support', 'rally'],
])('a title about a street fair under the category "%s" makes it a promotion of "%s"', async (tag, type) => {
  // An empty body brings no texts from the server. The title is the same in both rows, so the tag
  // alone makes the difference.
  serve({});
  writeForm({ title: '골목에서 만나요', category: { name: '', tag } });
  expect((await runAutoPledgeSourcing({}, null, () => {})).recommendedPromoType).toBe(type);
});

test('whoever doesn’t want to wait for the server goes on with the app’s own words', async () => {
  // This promise never settles. Without the fourth argument, which is already resolved, the call
  // below would hang.
  jest.mocked(APIfetch).mockReturnValue(new Promise(() => {}));
  const strategy = await runAutoPledgeSourcing({}, null, () => {}, Promise.resolve({}));
  expect([strategy.draftLines.length, strategy.abTestCopies.length]).toEqual([3, 3]);
});

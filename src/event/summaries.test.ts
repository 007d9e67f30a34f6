/*
 * Pins, mostly by exact strings, how free Korean text becomes keywords, list items and short
 * summaries. The two tables set days, amounts and list marks against each other, since all of them
 * are written with digits and dots. The other tests follow the lengths: where a line is cut, when
 * the ellipsis counts and what stands in when nothing useful is found.
 */
import {
  autoSummarize,
  buildImpactLine,
  clipToLimit,
  createDualContent,
  extractKeywords,
  itemsOf,
  structurePledgeSummary,
} from './summaries';

// Where only stop words are left, the first eight units of the text stand in, so the second row
// loses its ninth.
test.each([
  ['청년 일자리, 그리고 #안전한통학로 확대', ['안전한통학로', '일자리', '#안전한통학로', '청년']],
  ['그리고 또한 위해', ['그리고 또한 위']],
  ['Bus bus BUS 노선', ['Bus', '노선']],
  ['청년 주택 1,000호, 버스 1.5배·요금 30% 할인', ['1,000호', '1.5배', '30%', '청년']],
  ['3. 1.부터 버스 1.5배', ['1.5배', '버스']],
  ['2027. 3. 1.까지 도서관 착공 (2026. 12. 예산)', ['도서관', '착공', '예산']],
  ['2027.3.1까지 보안등 1,200개 교체 (예산 3억 5,000만 원)', ['보안등', '1,200개', '3억5,000만', '교체']],
  ['2027. 3. 1 착공, 1조 2,000억 500만 원, 3만 5,000원', ['1조2,000억500만', '3만5,000원', '착공']],
  ['', []],
])('"%s" is about %j', (text, keywords) => expect(extractKeywords(text)).toEqual(keywords));

test('a long first sentence is cut between words unless too much would go', () => {
  // Seventy units, with the only space at index `gap`.
  const words = (gap: number) => `${'가'.repeat(gap)} ${'나'.repeat(69 - gap)}`;
  expect(buildImpactLine(words(40))).toBe(`${'가'.repeat(40)}…`);
  // The limit is 52 and a space must lie beyond 0.55 × 52 = 28.6 to be cut at: 40 does, 20
  // doesn't, so here 20 + 1 + 31 units stay.
  expect(buildImpactLine(words(20))).toBe(`${'가'.repeat(20)} ${'나'.repeat(31)}…`);
  expect(buildImpactLine('짧은 말. 다음 말')).toBe('짧은 말.');
});

test('a text without any gap still becomes a summary of the right length', () => {
  const summary = autoSummarize('가'.repeat(100));
  // No word has 12 letters or fewer, so 8 units serve as the keyword: 8 + 3 for the dash + 68 + 1
  // for the ellipsis makes exactly 80.
  expect(summary).toBe(`${'가'.repeat(8)} — ${'가'.repeat(68)}…`);
  expect(createDualContent('나'.repeat(45), 'title').summary_content).toHaveLength(30);
});

test('a pledge is told by its keywords and its first sentence', () => {
  expect(structurePledgeSummary('청년 일자리. 나중 이야기')).toMatchObject({
    displayTitle: '[일자리] [이야기] [청년] [나중]',
    summary_content: '일자리 · 이야기 · 청년 · 나중 — 청년 일자리.',
    displayBody: '청년 일자리.',
  });
  expect(structurePledgeSummary('')).toMatchObject({ displayTitle: '[핵심 공약]', summary_content: '', keywords: [] });
});

test('a list of pledges stays one, and is summed up by what its first item says', () => {
  const pledge = structurePledgeSummary('1. 마을버스 증편\n\n 2.  도서관 연장 ');
  expect(pledge.full_content).toBe('1. 마을버스 증편\n\n2. 도서관 연장');
  expect(pledge.summary_content).toBe('마을버스 · 도서관 · 증편 · 연장 — 마을버스 증편');
  // A mark with nothing behind it leaves no item, and so no summary.
  expect(structurePledgeSummary('1.').summary_content).toBe('');
  expect(itemsOf('1) 학교 2) 버스·공원 1.5배 • 2026. 6. 3. 투표')).toEqual([
    '학교',
    '버스·공원 1.5배',
    '2026. 6. 3. 투표',
  ]);
  expect(autoSummarize('1. 학교\n2. 공원')).toBe('학교 · 공원');
});

// Rows with a single item hold signs that only look like marks. A line is parted by the mark it
// begins with, so after a leading `-` an inner `·` stays text.
test.each([
  ['1번. 병원\n2번. 학교', ['병원', '학교']],
  ['가. 교통\n나. 복지', ['교통', '복지']],
  ['가. 교통 나. 복지', ['교통', '복지']],
  ['공약 1. 병원\n공약 2: 학교', ['병원', '학교']],
  ['(1) 병원 (2) 학교', ['병원', '학교']],
  ['① 병원 ② 학교', ['병원', '학교']],
  ['첫째, 병원\n둘째, 학교', ['병원', '학교']],
  ['A. 병원\nB. 학교', ['병원', '학교']],
  ['1. 2027. 3. 1.까지 정자도서관 착공', ['2027. 3. 1.까지 정자도서관 착공']],
  ['3. 1.까지 정자도서관 착공', ['3. 1.까지 정자도서관 착공']],
  ['1. 3. 1.까지 정자도서관 착공 2. 공원', ['3. 1.까지 정자도서관 착공', '공원']],
  ['월 10만원 지원 (2027. 1. 시행)', ['월 10만원 지원 (2027. 1. 시행)']],
  ['마을버스는 하루 3번. 막차는 늦게', ['마을버스는 하루 3번. 막차는 늦게']],
  ['3번 버스 증편', ['3번 버스 증편']],
  ['교통 · 주차 걱정 없는 정자동', ['교통 · 주차 걱정 없는 정자동']],
  ['돌봄 - 초등학교 야간 교실 20곳', ['돌봄 - 초등학교 야간 교실 20곳']],
  ['1. 교통 · 주차 해결\n2. 공원', ['교통 · 주차 해결', '공원']],
  ['- 교통 · 주차 해결\n- 공원', ['교통 · 주차 해결', '공원']],
  ['1 - 버스 무료', ['1 - 버스 무료']],
])('"%s" tells of %j', (text, items) => {
  expect(itemsOf(text)).toEqual(items);
  // Only the row about the last bus has a second sentence after `번.`, which the impact line drops.
  expect(structurePledgeSummary(text).impactLine).toBe(items[0]?.split(/(?<=번\.) /)[0]);
});

// The flower takes two UTF-16 units, so a limit of three would end inside it.
test('no emoji is cut in half', () => expect(clipToLimit('가나🌸', 3)).toBe('가나'));

import { autoSummarize, buildImpactLine, createDualContent, extractKeywords } from './summaries';

test.each([
  ['청년 일자리, 그리고 #안전한통학로 확대', ['안전한통학로', '일자리', '#안전한통학로', '청년']],
  ['그리고 또한 위해', ['그리고 또한 위']],
  ['Bus bus BUS 노선', ['Bus', '노선']],
  ['', []],
])('"%s" is about %j', (text, keywords) => expect(extractKeywords(text)).toEqual(keywords));

test('a long first sentence is cut between words unless too much would go', () => {
  const words = (gap: number) => `${'가'.repeat(gap)} ${'나'.repeat(69 - gap)}`;
  expect(buildImpactLine(words(40))).toBe(`${'가'.repeat(40)}…`);
  expect(buildImpactLine(words(20))).toBe(`${'가'.repeat(20)} ${'나'.repeat(31)}…`);
  expect(buildImpactLine('짧은 말. 다음 말')).toBe('짧은 말.');
});

test('a text without any gap still becomes a summary of the right length', () => {
  const summary = autoSummarize('가'.repeat(100));
  expect(summary).toBe(`${'가'.repeat(8)} — ${'가'.repeat(68)}…`);
  expect(createDualContent('나'.repeat(45), 'title').summary_content).toHaveLength(30);
});

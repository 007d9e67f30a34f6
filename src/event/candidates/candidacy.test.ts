/*
 * Follows an election row and the texts of its promotion through readCandidacy to what voters
 * read: the office, the election and whose words they are. A last table checks what sloganIn
 * leaves of a title. The cases of readCandidacy lay their changes over one shared record, so each
 * shows only what differs.
 */
import { readCandidacy, sloganIn } from './candidacy';

const texts = { title: '한누리와 함께', pledge: '도서관 연장', introduce: '한누리입니다.', profile: '' };
/**
 * Past the end of election day in Korea, so the first case carries "선거 종료" whenever the tests run.
 */
const AFTER = Date.parse('2026-07-01');
const meta = {
  candidateName: '한누리',
  partyName: '푸른내일당',
  region: '경기도 성남시',
  sgId: '20260603',
  sgTypecode: '4',
};

// An election is named only if number and race both fit: 20260603 with race 4 does, with race 2 it
// doesn't. An equal assumedSgId empties it as well.
test.each<[string, object, object]>([
  ['over', {}, { office: '구·시·군의 장 후보', election: '2026년 6월 3일 지방선거 · 선거 종료' }],
  // The same day elects nobody to the national assembly.
  ['of another kind', { sgTypecode: '2' }, { office: '국회의원 후보', election: '' }],
  ['that nobody has named', { sgTypecode: '99', region: '지역미입력' }, { office: '', election: '', district: '' }],
  ['that nobody has named, but for the form', { assumedSgId: '20260603' }, { election: '' }],
  ['of another year', { sgId: '20300605' }, { election: '' }],
])('voters read who stands in an election %s', (_which, change, told) =>
  expect(readCandidacy({ election_meta: { ...meta, ...change } }, texts, AFTER)).toMatchObject({
    name: '한누리',
    ...told,
  }),
);

// A text counts as a draft only while it equals its written counterpart. The empty profile stays
// the candidate's, though nothing was written for it either.
test.each<[object, object]>([
  [{ source: 'NEC_API' }, { pledge: 'commission', introduce: 'commission' }],
  [
    { source: 'election_manual', writtenIntroduction: texts.introduce, writtenTitle: texts.title },
    { title: 'draft', pledge: 'candidate', introduce: 'draft' },
  ],
  // Whoever has changed a word of it has said it themselves.
  [
    { writtenIntroduction: '한누리 후보입니다.' },
    { title: 'candidate', pledge: 'candidate', introduce: 'candidate', profile: 'candidate' },
  ],
])('with %j the words are those of %j', (change, authors) =>
  expect(readCandidacy({ election_meta: { ...meta, ...change } }, texts).authors).toMatchObject(authors),
);

test.each([
  ['걸어서 10분', '걸어서 10분'],
  ['한누리 후보', ''],
  ['[선거홍보] 한누리', ''],
])('"%s" says "%s" beside the name', (title, slogan) => expect(sloganIn(title, '한누리')).toBe(slogan));

/*
 * Covers the way from the form and the bundle to a quiz: which pledges a snapshot gathers, how a
 * local quiz is built from them, when a server quiz is accepted, and when a kept quiz is reused.
 * The server is mocked, and form, mock and session token are reset between tests because they are
 * shared.
 */
import { tokenState } from '@/core/atoms/session';
import { resetAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';

import { isValidElectionQuiz } from '@/event/candidates/promotionQuiz';
import { resetForm, writeForm } from '@/eventForm/formFields';

import { changeElectionBundle, readElectionBundle } from '../identity/electionBundle';
import { collectElectionRegistrationSnapshot } from './registrationSnapshot';
import { buildLocalElectionAutoQuiz, generateElectionAutoQuiz, settleElectionQuiz } from './writeElectionQuiz';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const answerWith = (data: unknown, status = 200) => jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

/**
 * The local quiz shuffles its choices, so tests compare the right answer's text instead of its
 * place.
 */
const rightAnswer = ({ choices, correctIndex }: { choices: string[]; correctIndex: number }) => choices[correctIndex];

beforeEach(() => {
  resetForm();
  jest.mocked(APIfetch).mockReset();
});
afterEach(() => resetAtom(tokenState));

test('pledges are gathered from what was written and the official data, each once, and a notice for a meeting is none', () => {
  expect(collectElectionRegistrationSnapshot()).toMatchObject({
    candidateName: '후보자',
    region: '우리 지역',
    slogan: '',
    pledgeLines: [],
  });
  writeForm({ partyName: '한빛당', benefit: ['', '', '', '', ''] });
  expect(collectElectionRegistrationSnapshot()).toMatchObject({
    pledgeLines: [],
    aiCtx: { pledges: '' },
  });

  writeForm({
    benefit: ['비가 오면 취소합니다', '', '', '', ''],
    businessName: '김이웃',
    detailAdress: '성남시 분당구',
  });
  // Mixes three kinds of item marks; the point in 1.5 must not be taken for one of them.
  const pledgeSummary = '1. 버스·지하철 1.5배 2) 도서관 연장\n• 공원';
  // 공원 is in the summary too and counts once. That makes six pledges, of which the snapshot keeps
  // the first five, so 학교 drops out.
  changeElectionBundle({ election_meta: { pledgeSummary, pledges: [{ title: '공원' }, '주차장', '보도', '학교'] } });
  expect(collectElectionRegistrationSnapshot()).toMatchObject({
    candidateName: '김이웃',
    region: '경기도 성남시 분당구',
    pledgeLines: ['버스·지하철 1.5배', '도서관 연장', '공원', '주차장', '보도'],
  });
});

// At most two other pledges come first among the wrong answers, and the app's own fill up to four
// choices. A pledge equal to the slogan is left out, as it would be a second right answer.
test.each([
  ['slogan', { slogan: '걸어서 10분', pledgeLines: ['버스', '걸어서 10분', '공원'] }, '걸어서 10분', ['버스', '공원']],
  ['핵심 공약', { slogan: '', pledgeLines: ['버스'] }, '버스', ['타 지역 이전 공약', '현금 결제 금지']],
  ['region of who has said nothing', { slogan: '', pledgeLines: [] }, '분당구', ['서울특별시 강남구']],
])('a quiz about the %s', (_about, context, right, others) => {
  const quiz = buildLocalElectionAutoQuiz({ candidateName: '김이웃', region: '분당구', ...context });
  expect(isValidElectionQuiz(quiz)).toBe(true);
  expect(rightAnswer(quiz)).toBe(right);
  expect(quiz.choices).toEqual(expect.arrayContaining(others));
  expect(new Set(quiz.choices).size).toBe(4);
});

// Each of these overlaps with one of the four built-in regions. That one is dropped, which leaves
// just three wrong answers beside the candidate's own region.
test.each(['서울특별시 강남구 갑', '서울특별시', '해운대구'])('who stands in %s finds one true answer', (region) => {
  const { choices } = buildLocalElectionAutoQuiz({ candidateName: '김이웃', region, slogan: '', pledgeLines: [] });
  expect(choices).toHaveLength(4);
  const district = region.split(' ')[1] ?? region;
  expect(choices.filter((choice) => choice.includes(district))).toEqual([region]);
});

/**
 * The index 2.6 is cut to 2, which is 나 in the list as sent. Once the empty choice is removed, 나
 * stands at 1, so the index has to be found again by text.
 */
const written = { question: ' 어디일까요? ', choices: ['가', '', '나', '다', '라', '마'], correctIndex: 2.6 };

test.each([
  ['usable', written, 'gpt'],
  ['whose right answer is the fifth', { ...written, correctIndex: 5 }, 'local_engine'],
  ['without a right answer', { ...written, correctIndex: 7 }, 'local_engine'],
  ['with three choices', { ...written, choices: ['가', '나', '다'] }, 'local_engine'],
  ['without a question', { ...written, question: '' }, 'local_engine'],
  ['as text', JSON.stringify(written), 'gpt'],
])('a server quiz %s', async (_name, data, source) => {
  // Without a token the server isn't asked, and the usable quizzes would come out as local ones
  // too.
  writeAtom(tokenState, 'token');
  answerWith(data);
  const quiz = await generateElectionAutoQuiz({});
  expect(quiz.source).toBe(source);
  if (source === 'gpt') expect([quiz.question, rightAnswer(quiz)]).toEqual(['어디일까요?', '나']);
});

test('a promotion always goes out with a quiz about itself: the kept one, or one written now', () => {
  writeForm({ businessName: '김이웃', title: '걸어서 10분' });
  const quiz = settleElectionQuiz({});
  expect(isValidElectionQuiz(quiz)).toBe(true);
  expect(readElectionBundle()).toMatchObject({ quiz_json: quiz, internal_quiz_json: { phase: 'submit_final' } });
  // Nothing has changed since, so the kept quiz comes back.
  expect(settleElectionQuiz({})).toEqual(quiz);

  // The title serves as the slogan, so a new one puts the kept quiz out of date and becomes the
  // right answer of the next.
  writeForm({ title: '안전한 통학로' });
  expect(rightAnswer(settleElectionQuiz({}))).toBe('안전한 통학로');
});

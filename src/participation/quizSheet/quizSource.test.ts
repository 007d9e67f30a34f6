import { readEvent } from '@/event/eventRecord';
import { electionQuiz, practiceQuiz, previewQuiz, type Quiz } from './quizSource';

const texts = (quiz: Quiz | null) => quiz?.quizOptions.map(({ text }) => text).sort();
const rightText = (quiz: Quiz | null) => quiz?.quizOptions.find(({ place }) => place === quiz.correctOptionIndex)?.text;

test('an election quiz is answered by the place of the choice as served, blanks counted', () => {
  const quiz = electionQuiz({ question: '첫 번째 공약은?', choices: ['', ' 공원 ', '버스', '도서관', '다섯째'] });
  expect(Object.fromEntries(quiz?.quizOptions.map(({ text, place }) => [text, place]) ?? [])).toEqual({
    공원: 1,
    버스: 2,
    도서관: 3,
  });
  expect(electionQuiz({ question: '첫 번째 공약은?', choices: ['공원', ' '] })).toBeNull();
});

test('a practice quiz knows its own answer', () => {
  const quiz = practiceQuiz({ question: '정당은?', choices: ['가', '나', '다'], correctIndex: 2 });
  expect([quiz?.source, rightText(quiz)]).toEqual(['local', '다']);
});

test.each([4, -1, 1.5, 'b'])('a prepared quiz without a usable answer (%j) takes the first choice', (correctAnswer) =>
  expect(rightText(previewQuiz({ question: '?', choices: ['a', 'b', 'c', 'd'], correctAnswer }, readEvent({})))).toBe(
    'a',
  ),
);

test.each([
  [{ salePrice: '12,000' }, '12,000원', ['14,400원', '18,000원', '9,600원']],
  [{ salePrice: 100 }, '100원', ['200원', '기간 한정 안내', '신규 회원 혜택']],
  [{ originPrice: 5000, salePrice: 0 }, '100%', ['90%', '99%', '신규 회원 혜택']],
  // Without a regular price, 0 says that there is no price to ask for.
  [
    { salePrice: 0, productName: '소금빵', title: '빵 축제' },
    '소금빵',
    ['기간 한정 안내', '빵 축제', '신규 회원 혜택'],
  ],
  [
    { title: '햇살 드는 투룸', businessName: '바다', copywrite: '역에서 5분이면 우리 집' },
    '햇살 드는 투룸',
    ['기간 한정 안내', '매장 방문 이벤트', '신규 회원 혜택'],
  ],
])('the event %j is asked about %s', (event, answer, wrong) => {
  const quiz = previewQuiz(null, readEvent(event));
  expect(rightText(quiz)).toBe(answer);
  expect(texts(quiz)).toEqual([answer, ...wrong].sort());
});

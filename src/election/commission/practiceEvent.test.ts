/*
 * Checks what becomes of a candidate's published data: how it is read, and which practice event is
 * built from it. Both steps are run one after the other, so a case can be written as the server's
 * row.
 */
import { readCommissionCandidate } from './commissionCandidate';
import { buildElectionNecPracticeEventParams } from './practiceEvent';

const practiceOf = (meta: object) => {
  const candidate = readCommissionCandidate({ candidateName: '한누리', ...meta });
  return candidate && buildElectionNecPracticeEventParams(candidate);
};

test('a long pledge is whole in the introduction of a practice event', () => {
  const long = '공원'.repeat(50);
  // The pledge has 100 characters, more than the 80 a quiz choice may have. The blank one is
  // dropped and gets no number, and 'photo.jpg' is no page address, so there is no image.
  const practice = practiceOf({ region: '경기도', education: '졸업', pledges: [long, ' '], imageUrl: 'photo.jpg' });
  expect(practice?.previewData).toMatchObject({
    introduce: `선거구·지역: 경기도\n\n학력: 졸업\n\n1. ${long}`,
    target: '경기도 유권자',
    imageUrls: [],
  });
});

// Two pledges make a quiz, the long one cut to 40 × 2 = 80 characters. A single pledge leads to
// the race, with the right answer first. With neither there is no quiz.
test.each([
  [{ pledges: ['공원'.repeat(50), '도서관'] }, ['공원'.repeat(40), '도서관']],
  [
    { pledges: ['공원'], sgTypecode: '3' },
    ['시·도지사 후보', '국회의원 후보', '구·시·군의 장 후보', '시·도의회의원 후보'],
  ],
  [{ pledges: [] }, undefined],
])('of %j the quiz asks only what is known', (meta, choices) =>
  expect(Object(practiceOf(meta)?.electionFixedQuiz).choices).toEqual(choices),
);

test('the practice begins on the day that it is in Korea', () => {
  // An hour after 23:30 it is 00:30 on the 21st in Korea, but still the 20th by UTC. 45 days on is
  // 5 July.
  jest.useFakeTimers({ now: new Date('2026-05-20T23:30+09:00').getTime() + 3_600_000 });
  expect(practiceOf({})?.previewData).toMatchObject({ startDate: '2026-05-21', endDate: '2026-07-05' });
  jest.useRealTimers();
});

test.each<[object, string[]]>([
  [{ career: ['교사', ''], job: '변호사' }, ['교사']],
  [{ career: '교사', job: '변호사' }, ['변호사']],
  [{}, []],
])('%j did %j', (meta, career) =>
  expect(readCommissionCandidate({ candidateName: '한누리', ...meta })?.career).toEqual(career),
);

test('nobody is shown without a name', () => expect(readCommissionCandidate({ party: '무소속' })).toBeNull());

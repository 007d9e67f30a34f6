import { RULES } from '@/core/wire/rules';
import { electionVerdict, readClaim } from './quizAnswer';

const PAID = { ok: true, settlementId: 7 };

test.each([
  [200, PAID, 'paid'],
  [200, { ...PAID, alreadyGranted: true }, 'paid'],
  [200, { ok: true, settlementId: 0 }, 'unconfirmed'],
  [200, {}, 'unconfirmed'],
  [200, { ok: false, rewardGranted: false }, 'reward_denied'],
  [200, { result: 'incorrect' }, 'incorrect'],
  [422, { code: 'QUIZ_INCORRECT' }, 'incorrect'],
  [400, { message: 'wrong_answer' }, 'incorrect'],
  [409, {}, 'incorrect'],
  [400, { duplicateBlocked: true }, 'duplicate_24h'],
  [400, {}, 'bad_request'],
  [404, {}, 'session_gone'],
  [500, { result: 'incorrect' }, 'unknown'],
])('a claim answered by %s %j is %s', (status, body, meaning) => {
  const read = readClaim(status, body);
  expect(read.verdict === 'rejected' ? read.reason : read.verdict).toBe(meaning);
});

test.each([
  [200, { ok: false, duplicateBlocked: true }, '중복 참여로 처리되었습니다.', true],
  [200, { ok: false, message: '마감되었습니다.' }, '마감되었습니다.', false],
  [409, {}, '요청을 처리할 수 없습니다.', false],
  [400, {}, '요청을 처리할 수 없습니다.', true],
  [500, { message: 'Internal Server Error' }, '처리 중 오류가 발생했습니다.', false],
])('an election answer refused by %s %j says "%s"', (status, data, message, endsParticipation) =>
  expect(electionVerdict(RULES['election/submitQuiz']({ status, data }))).toMatchObject({
    notice: { message, endsParticipation },
  }),
);

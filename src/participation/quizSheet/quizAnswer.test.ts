import { RULES } from '@/core/wire/rules';
import { claimVerdict, electionVerdict } from './quizAnswer';

test.each([
  [200, { ok: true, settlementId: 0 }, '원장과 지갑 확인이 완료되지 않았습니다', false],
  [200, { ok: false, rewardGranted: false, message: '오늘은 끝났습니다.' }, '오늘은 끝났습니다.', true],
  [400, { duplicateBlocked: true }, '요청을 처리할 수 없습니다.', true],
  [404, {}, '퀴즈 세션이 만료되었거나', true],
  [500, { message: 'Internal Server Error' }, '알 수 없는 오류가 발생했습니다.', true],
])('a claim refused by %s %j says "%s"', (status, data, message, endsParticipation) =>
  expect(claimVerdict(RULES['rewardMarket/claimQuizReward']({ status, data }))).toMatchObject({
    notice: { message: expect.stringContaining(message), endsParticipation },
  }),
);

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

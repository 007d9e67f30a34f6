import { toldReason } from './toldReason';

test.each([
  ['오늘 참여할 수 있는 횟수를 모두 썼어요.', true],
  ['홈페이지 주소는 https:// 로 시작해야 합니다.', true],
  ['Internal Server Error', false],
  ['QUIZ_INCORRECT', false],
  ['저장 실패: ER_DUP_ENTRY', false],
  ['연결 실패 (10.0.3.12:3306)', false],
  ['처리 중 오류: TypeError: x is undefined', false],
  ['Authorization 헤더가 없습니다.', false],
])('of "%s" the member reads it: %s', (message, isForMember) =>
  expect(toldReason({ message })).toBe(isForMember ? message : ''),
);

test('a page that a proxy answers says nothing to the member', () =>
  expect(toldReason('<html>서버 점검</html>')).toBe(''));

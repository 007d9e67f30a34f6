import { toApiResult } from '@/core/http/answer';
import { isWithdrawn, warningOf } from './withdrawal';

test.each([
  [200, { ok: true }, true],
  [204, null, true],
  [404, { code: 'WITHDRAWAL_ACCOUNT_NOT_FOUND' }, true],
  [404, { code: 'ACCOUNT_NOT_FOUND' }, true],
  [404, { code: 'ROUTE_NOT_FOUND' }, false],
  [404, { message: 'not found' }, false],
  [200, '<html>Wi-Fi login</html>', false],
  [200, null, false],
  [200, { ok: false, message: '정산이 끝나지 않은 이벤트가 있습니다.' }, false],
  [500, { code: 'ACCOUNT_NOT_FOUND' }, false],
])('an answer of %i with %j means that the account is gone: %s', (status, data, isGone) => {
  expect(isWithdrawn(toApiResult({ status, data }))).toBe(isGone);
});

test.each([
  [1000, 50_000, /^남은 포인트 1,000 P, 남은 광고 잔액 50,000원도 사라지며/],
  [0, 50_000, /^남은 광고 잔액 50,000원도/],
  [0, null, /^남은 광고 잔액도/],
  [0, 0, /^탈퇴하면/],
])('who leaves with %i points and %s won of advertising reads what goes', (points, prepaid, text) =>
  expect(warningOf(points, prepaid)).toMatch(text),
);

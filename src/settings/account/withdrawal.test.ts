import { toApiResult } from '@/core/http/answer';
import { isWithdrawn } from './withdrawal';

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

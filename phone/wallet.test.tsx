/*
 * Follows one payout of 200 points through the notice, the 120 points left in the sandbox, and the
 * wallet's list, which shows the full 200 taken off.
 */
import { openApp, pointsOfMember, press, sees, write } from './phone';

const FRIEND = '01010000002';

test('a member has points paid out to their account', async () => {
  await openApp(FRIEND);
  await press('내 지갑', 'tab');
  await sees('국민은행 ···· 9012');
  await press('출금 요청');
  await write('인출할 금액', '200');
  await press('동의', 'checkbox');
  await press('이체 신청');
  await press('인출');
  await sees(/100원 이체를 신청했습니다/);
  expect(pointsOfMember(FRIEND)).toBe(120);
  await press('확인');
  await sees('-200 P');
});

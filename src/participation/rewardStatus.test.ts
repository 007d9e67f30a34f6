/*
 * Pins down the two rules a member's reward depends on: the server's flag overrides the local
 * status, and verification is offered only with a place.
 */
import { resolveEffectiveRewardStatus, resolveRewardStatusUi } from './rewardStatus';

test('only the server says that points were paid, and without a place nothing can be proven', () => {
  expect(resolveEffectiveRewardStatus(true, 'in_progress')).toBe('completed');
  expect(resolveRewardStatusUi('verified', 40, true).statusLine).toBe('+40P 포인트 지급 대기');
  expect(resolveRewardStatusUi('in_progress', 40, false)).toMatchObject({
    statusLine: '위치 정보 없음 — GPS 인증 불가',
    showVerifyButton: false,
  });
});

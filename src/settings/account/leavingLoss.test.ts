/*
 * Checks which paragraphs the warning for a leaving member contains, and which of them comes
 * first.
 */
import { type MoneyLeft, warningOf } from './leavingLoss';

/**
 * Each case overrides just the fields it is about. With all of this unchanged and no points, the
 * closing question is the only paragraph left.
 */
const NOTHING: MoneyLeft = { prepaid: 0, isRefundable: false, payout: 0, deposit: 0, isWhole: true };

test.each([
  [1000, { prepaid: 50_000 }, /^남은 포인트 1,000 P, 남은 광고 잔액 50,000원도 사라지며 돌려받을 수 없/],
  [0, { prepaid: null }, /^남은 광고 잔액도 사라지며/],
  [0, {}, /^탈퇴하면/],
  [0, { prepaid: 50_000, isRefundable: true }, /^남은 광고 잔액 50,000원도 사라집니다\. 결제한 지 7일/],
  [900, { prepaid: null, isRefundable: true }, /환불을 요청해 주세요\.\n\n남은 포인트 900 P도 사라지며 돌려받을 수 없/],
  [0, { isRefundable: true }, /^탈퇴하면/],
  [0, { payout: 400 }, /^인출 신청한 포인트는 탈퇴해도 수수료를 뺀 400원이 등록한 계좌로/],
  [0, { deposit: 5000 }, /^가상계좌에 아직 입금하지 않은 5,000원은/],
])('who leaves with %i points and %j reads what comes of it', (points, left, text) =>
  expect(warningOf(points, { ...NOTHING, ...left })).toMatch(text),
);

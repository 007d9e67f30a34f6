/*
 * Pins down what the dashboard derives from the server's answer: the banner, the next step, the
 * five figures and the link for another starter. The partial answers go through the real
 * readRewardStatus first, so these cases also depend on how that reader treats fields that are
 * left out or can't be read. The shared answers at the top are spread into the cases, and a later
 * key overrides an earlier one.
 */
import { readRewardStatus } from '../loadRewardStatus';
import { isUntold } from '../rewardBudget';
import { deriveAdvertiserDashboardFigures, starterAgain } from './dashboardFigures';

const told = (answer: object) => readRewardStatus({ ok: true, ...answer });
const figuresOf = (answer: object) => deriveAdvertiserDashboardFigures(told(answer));

const running = { adBalance: 5000, remainingReward: 50, totalPayment: 5000 };
const fresh = { totalPayment: 0 };
const closed = { ...fresh, starterRepurchaseEligible: false };
const tried = { adBalance: 1000, remainingReward: 10, totalPayment: 1000, starterPurchaseCount: 1 };

// Title and ctaMode are checked side by side because they are decided separately and may differ:
// with running and a totalPayment of 0 the banner says that registering is possible, while the
// next step is still the starter. The values 399 and 400 won, and 9 and 10 remaining, lie on
// either side of a limit.
test.each([
  [{ freeTrialEligible: true, adBalance: 0 }, '무료 체험 중입니다', 'trial', 'free_trial'],
  [{ ...fresh, adBalance: 0, remainingReward: 0 }, '잔액이 부족합니다', 'danger', 'no_payment_starter'],
  [{ ...closed, adBalance: 0, remainingReward: 0 }, '잔액이 부족합니다', 'danger', 'charge_blocked'],
  [{ ...running, adBalance: 399 }, '잔액이 부족합니다', 'danger', 'charge_blocked'],
  [{ ...running, adBalance: 400, remainingReward: 10 }, '광고 등록 가능 상태입니다', 'ok', 'register'],
  [{ ...running, ...fresh }, '광고 등록 가능 상태입니다', 'ok', 'no_payment_starter'],
  [{ ...running, remainingReward: 0 }, '광고 노출이 모두 소진되었습니다', 'warn', 'charge_blocked'],
  [{ ...running, remainingReward: 9 }, '광고가 곧 소진됩니다', 'recommend', 'register'],
  [tried, /5,000원 패키지를 권장합니다/, 'recommend', 'need_5k_package'],
  [{ ...running, remainingReward: 'soon' }, '상태를 확인해 주세요', 'neutral', 'charge_blocked'],
  [{ totalPayment: 5000 }, '상태를 확인해 주세요', 'neutral', 'charge_blocked'],
])('%j is told as "%s" (%s) and leads to %s', (answer, title, tone, ctaMode) => {
  const { banner, ...figures } = figuresOf(answer);
  expect(banner.title).toMatch(title);
  expect([banner.tone, figures.ctaMode]).toEqual([tone, ctaMode]);
});

test('only a first purchase is recommended with the starter, where it can be bought', () => {
  expect(figuresOf({ ...fresh, adBalance: 0 }).banner.detail).toMatch('1,000원 스타터');
  expect(figuresOf({ ...closed, adBalance: 0 }).banner.detail).not.toMatch('스타터');
  expect(figuresOf({ adBalance: 0, totalPayment: 5000 }).banner.detail).not.toMatch('스타터');
});

test('a shop whose rewards are used up hears that its events have left the market', () => {
  // Both answers are short of cash and have nothing remaining; usedReward alone decides whether
  // the sentence about the market is put in front.
  const usedUp = { adBalance: 0, remainingReward: 0, totalPayment: 5000 };
  expect(figuresOf({ ...usedUp, usedReward: 50 }).banner.detail).toMatch('보상마켓에 보이지 않습니다');
  expect(figuresOf({ ...usedUp, usedReward: 0 }).banner.detail).not.toMatch('보이지 않습니다');
});

test('nothing is advised without knowing what was paid', () => {
  expect(isUntold(told({ registered: true, adBalance: null }))).toBe(true);
  expect(isUntold(told({ adBalance: 0 }))).toBe(false);
  // With totalPayment unknown neither the starter nor the 5,000 won package applies, and an
  // unknown balance counts as 0 for registering, so charge_blocked is what remains.
  expect(figuresOf({ usedReward: 7 }).ctaMode).toBe('charge_blocked');
});

const valuesOf = (answer: object) => figuresOf(answer).stats.map(({ value }) => value);

test('the figures are those of the server, and nothing stands in for one that it did not tell', () => {
  const served = { balance: 2000, usedReward: 7, remainingReward: 1300 };
  // At 100 won a participant, 2,000 won are enough for 20, and the 7 who took part have cost 700.
  expect(valuesOf(served)).toEqual(['2,000원', '20명', '7명', '700원', '1300명']);
  expect(valuesOf({ totalPayment: 0 })).toEqual(['—', '—', '—', '—', '—']);
  expect(valuesOf({ freeTrialEligible: true, remainingReward: 4 })).toContain('4명 보장');
  expect(valuesOf({ freeTrialEligible: true, remainingReward: 0 })).toContain('10명 보장');
  expect(deriveAdvertiserDashboardFigures(undefined).stats.map(({ value }) => value)).toEqual(Array(5).fill('…'));
});

// The last row shows that the limit of three purchases outweighs the server's flag.
test.each([
  [{ starterPurchaseCount: 1, starterRepurchaseEligible: true }, true, ''],
  [{ starterPurchaseCount: 2 }, false, '이벤트 등록 및 참여가 발생하면'],
  [{ starterPurchaseCount: 3, starterRepurchaseEligible: true }, false, '최대 3회까지'],
])('after %j another starter can be bought: %s', (answer, isOpen, hint) => {
  const link = starterAgain(told(answer));
  expect(link.isOpen).toBe(isOpen);
  expect(link.hint).toMatch(hint);
});

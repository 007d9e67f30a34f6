/*
 * Checks the package rules against the real constants: participations per price, the standing of
 * the starter, the split between monthly plans and packages, and what payment still needs. Starter
 * cases pass through readRewardStatus first, so they cover reading the server's answer together
 * with starterOffer.
 */
import { readRewardStatus } from '@/advertiser/loadRewardStatus';
import {
  AD_PACKAGE_AMOUNTS,
  ADVERTISER_MONTHLY_PLANS,
  BILLING_MODE_MONTHLY,
  BILLING_MODE_TOPUP,
  guaranteedParticipations,
} from '@/core/constants/adPackages';
import { AD_PAY_METHOD_CARD } from './chosenPackage';
import { isChosen, missingChoice, offersOf, recommendedSelection, starterOffer, summaryOf } from './packageChoice';

test('every price guarantees the same participations, by whichever way it is paid', () => {
  expect(AD_PACKAGE_AMOUNTS.map(guaranteedParticipations)).toEqual([10, 50, 500, 1000]);
  // Not the price of a package, yet counted at the same rate: 20000 / 200 is 100 won each, like
  // 5000 / 50.
  expect(guaranteedParticipations(20_000)).toBe(200);
  for (const plan of ADVERTISER_MONTHLY_PLANS) {
    expect(plan.maxParticipants).toBe(guaranteedParticipations(plan.priceKrw));
  }
});

// Columns: purchases, eligibility, chip, closed, note. The first row shows that the limit outranks
// eligibility. In the last, readRewardStatus must have read the absent eligibility as closed,
// since starterOffer's own default is open.
test.each([
  [3, true, '3회 한도', true, false],
  [2, false, '조건 미충족', true, true],
  [0, false, '신규', true, false],
  [1, true, '신규', false, false],
  [undefined, undefined, '신규', false, false],
  [1, undefined, '조건 미충족', true, true],
])(
  'a starter after %s purchases, open again: %s',
  (starterPurchaseCount, starterRepurchaseEligible, text, isClosed, hasNote) => {
    const offer = starterOffer(readRewardStatus({ ok: true, starterPurchaseCount, starterRepurchaseEligible }));
    expect([offer.chip?.text, offer.isClosed, Boolean(offer.note)]).toEqual([text, isClosed, hasNote]);
  },
);

test('a monthly plan is never taken for the package of the same price', () => {
  const [monthly] = offersOf(BILLING_MODE_MONTHLY, null);
  const [basic] = offersOf(BILLING_MODE_TOPUP, null);
  if (!monthly || !basic) throw new Error('nothing is offered');
  expect(monthly.selection).toMatchObject({ name: '월 베이직 정액', balance: 5000, renewal: 'manual-monthly' });
  // Both cost 5000, so the billing mode alone tells them apart.
  expect(isChosen(monthly.selection, basic.selection)).toBe(false);
  expect(summaryOf(monthly.selection)).toEqual(['매월 제공', '5,000 Pay · 최대 50명']);
  expect(summaryOf(basic.selection)).toEqual(['보장 참여', '최대 50명']);
});

test('a recommendation counts only for a package that exists, and payment needs a method besides', () => {
  expect(recommendedSelection(20_000)).toBeNull();
  expect(recommendedSelection(undefined)).toBeNull();
  // A price given as text finds its package too.
  const chosen = recommendedSelection('50000') ?? '';
  expect(missingChoice(chosen, AD_PAY_METHOD_CARD)).toBe('');
  expect(missingChoice(chosen, '')).toBe('결제방식(카드 또는 가상계좌)을 선택해주세요.');
  expect(missingChoice('', '')).toBe('결제 진행을 위해 패키지와 결제방식을 선택해주세요.');
});

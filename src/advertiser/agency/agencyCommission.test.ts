/*
 * Checks when a package yields a commission, when only a reason comes back, and that an overview
 * is refused for a single foreign record. One execution has each required proof in place, and the
 * cases override a few of its fields to show what those decide. Reasons are matched as exact
 * strings, so rewording one breaks a test.
 */
import {
  type AgencyPackageExecution,
  agencyPackageCommission,
  type OwnedAgencyOverview,
  validateOwnedAgencyOverview,
} from './agencyCommission';

/**
 * A fifth of 12,346 is 2,469.2; the ledger's 2469 agrees with it after rounding down, which makes
 * this execution a verified one.
 */
const execution: AgencyPackageExecution = {
  id: 'run-1',
  ownerId: 42,
  ownershipVerified: true,
  salesChannel: 'agency',
  attributionVerified: true,
  agencyId: 'agency-1',
  productType: 'incentive_package',
  commissionBasisType: 'package_payment',
  paymentVerified: true,
  paymentStatus: 'paid',
  packagePaymentKrw: 12_346,
  commissionBasisKrw: 12_346,
  commissionBasisLabel: '패키지 결제액',
  basisVerified: true,
  commissionRateBp: 2000,
  roundingPolicy: 'floor_won',
  ledgerVerified: true,
  commissionAmountKrw: 2469,
  payoutVerified: true,
  payoutStatus: 'paid',
};

/**
 * The owner is the number 42 here and the text '42' in the question: both must count as the same
 * member. Typing the change as `object` lets cases pass values of the wrong type.
 */
const commission = (change: object) => agencyPackageCommission({ ...execution, ...change }, '42');

test('the agency earns a fifth of the payment, in whole won', () => {
  expect(commission({})).toMatchObject({ status: 'VERIFIED_LEDGER', calculatedKrw: 2469, payoutStatus: 'paid' });
  // A fifth of 4 is 0.8 and falls to 0, as for a payment of 0. The ledger's 1 then disagrees, so
  // the result is an estimate.
  for (const won of [0, 4]) {
    const free = { packagePaymentKrw: won, commissionBasisKrw: won, commissionAmountKrw: 1 };
    expect(commission(free)).toMatchObject({ status: 'ESTIMATE', calculatedKrw: 0 });
  }
});

test('a payout is only told of what the ledger holds', () => {
  // One won of difference is enough: the payout is verified in itself, yet isn't passed on for an
  // amount the ledger doesn't confirm.
  expect(commission({ commissionAmountKrw: 2470 })).toMatchObject({ status: 'ESTIMATE', payoutStatus: 'unverified' });
  expect(commission({ payoutStatus: 'sent' })).toMatchObject({ payoutStatus: 'unverified' });
});

// The cases also pin the order of the checks: a direct sale is exempt only once its attribution is
// verified, and waits for that proof otherwise. 'true' as text, amounts as text and 'Agency' with
// a capital are all refused.
test.each([
  [{ ownerId: 7 }, 'OWNER_READ_REQUIRED'],
  [{ ownershipVerified: 'true' }, 'OWNER_READ_REQUIRED'],
  [{ salesChannel: 'direct' }, '직접 집행 · 대행 수수료 대상 아님'],
  [{ salesChannel: 'direct', attributionVerified: false }, 'AGENCY_ATTRIBUTION_REQUIRED'],
  [{ salesChannel: 'Agency' }, 'AGENCY_ATTRIBUTION_REQUIRED'],
  [{ productType: 'banner' }, '인센티브 광고 패키지 외 집행'],
  [{ packagePaymentKrw: '12346', commissionBasisKrw: '12346' }, 'VERIFIED_PACKAGE_PAYMENT_REQUIRED'],
  [{ commissionBasisKrw: 12_345 }, 'VERIFIED_PACKAGE_PAYMENT_REQUIRED'],
  [{ commissionRateBp: 1500 }, 'APPROVED_COMMISSION_BASIS_REQUIRED'],
  [{ commissionBasisLabel: '' }, 'APPROVED_COMMISSION_BASIS_REQUIRED'],
])('with %j there is no figure but "%s"', (change, why) => {
  const result = commission(change);
  expect(result).not.toHaveProperty('calculatedKrw');
  // The text stands under `reason` in some results and under `label` in others, so all values are
  // searched.
  expect(Object.values(result)).toContain(why);
});

test("nothing of an overview is shown unless all of it is the owner's", () => {
  const agency = { id: 1, name: '정자기획', ownerId: '42', linkVerified: true };
  const overview: OwnedAgencyOverview = { ownerId: 42, ownerVerified: true, agency, packageExecutions: [execution] };
  const check = (change: object, ownerId: string | number = '42') =>
    validateOwnedAgencyOverview({ ...overview, ...change }, ownerId);
  // toBe asks for the very same object, not for an equal copy.
  expect(validateOwnedAgencyOverview(overview, '42')).toBe(overview);
  // Having no agency and no packages is a valid state; a missing list, as below, is not.
  expect(() => check({ agency: null, packageExecutions: [] })).not.toThrow();
  expect(() => check({}, '')).toThrow('OWNER_READ_REQUIRED');
  expect(() => check({ packageExecutions: undefined })).toThrow('OWNER_READ_REQUIRED');
  expect(() => check({ agency: { ...agency, linkVerified: false } })).toThrow('AGENCY_LINK_READ_REQUIRED');
  const foreign = { ...execution, ownerId: 7 };
  // The foreign record comes second, so checking the first entry alone wouldn't be enough.
  expect(() => check({ packageExecutions: [execution, foreign] })).toThrow('EXECUTION_OWNER_READ_REQUIRED');
});

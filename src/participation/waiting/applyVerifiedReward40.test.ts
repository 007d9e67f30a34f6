import { applyVerifiedReward40 } from './applyVerifiedReward40';

const CONFIRMED = { ok: true, ledgerConfirmed: true };

test.each([
  [100, CONFIRMED, 'rewarded', 140],
  [null, { ...CONFIRMED, balance: '90' }, 'rewarded', 40],
  [100, { ...CONFIRMED, balance: 90 }, 'rewarded', 90],
  [100, { ...CONFIRMED, duplicate: true }, 'duplicate', 100],
  [100, { ok: true, ledgerConfirmed: 'true' }, 'failed', 100],
  [100, null, 'failed', 100],
])('a balance of %j with %j is %s with %i', (before, result, state, balance) =>
  expect(applyVerifiedReward40(before, result)).toMatchObject({ state, balance }),
);

import { shouldShowAdSlotRepurchaseModal } from './shouldShowAdSlotRepurchaseModal';

test.each([
  ['all are used up', true, 0, { usedReward: 10 }],
  ['the server doesn’t say how many came', true, 0, {}],
  ['there never were any, as for who comes back without a free trial', false, 0, { usedReward: 0 }],
  ['some are left', false, 1, { usedReward: 9 }],
  ['the server doesn’t say how many are left', false, null, { usedReward: 10 }],
  ['the free trial goes on', false, 0, { usedReward: 10, freeTrialEligible: true }],
])('participations are offered again: %s', (_case, isDue, left, budget) =>
  expect(shouldShowAdSlotRepurchaseModal(left, budget)).toBe(isDue),
);

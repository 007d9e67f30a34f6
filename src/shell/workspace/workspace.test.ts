/*
 * Checks how the stored role and the member's eligibility combine after a restart: while
 * eligibility is unsettled the result is hydrating, whatever was stored.
 */
import { resolveRehydratedRole } from './workspace';

test.each([
  ['', 'advertiser', 'hydrating'],
  [null, 'consumer', 'hydrating'],
  [true, 'advertiser', 'advertiser'],
  [true, 'advertiser_preview', 'consumer'],
  [true, null, 'consumer'],
  [false, 'advertiser', 'consumer'],
  [false, 'advertiser_preview', 'advertiser_preview'],
] as const)('advertiser: %j, last in %s, comes back as %s', (advertiserEligibility, storedRole, role) =>
  expect(resolveRehydratedRole({ storedRole, advertiserEligibility })).toBe(role),
);

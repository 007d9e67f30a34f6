/*
 * Pins which tabs a role gets and which role survives a restart, above all that neither a stored
 * nor an unconfirmed advertiser role is enough.
 */
import {
  AdvertiserTabConfig,
  ConsumerTabConfig,
  defaultTabForRole,
  getV207Tabs,
  resolveRehydratedRole,
} from './workspace';

// With undefined the option falls back to false, so an unconfirmed advertiser gets the consumer's
// tabs.
test.each([
  ['hydrating', true, ConsumerTabConfig],
  ['consumer', true, ConsumerTabConfig],
  ['advertiser', true, AdvertiserTabConfig],
  ['advertiser', undefined, ConsumerTabConfig],
  ['advertiser_preview', false, AdvertiserTabConfig],
  ['anything else', true, ConsumerTabConfig],
])('the tabs of %s, confirmed as advertiser: %s', (role, serverConfirmedAdvertiser, tabs) => {
  expect(getV207Tabs(role, { serverConfirmedAdvertiser })).toBe(tabs);
  expect(defaultTabForRole(role)).toBe('홈');
});

// The first two rows show that an open eligibility wins over whatever was stored.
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

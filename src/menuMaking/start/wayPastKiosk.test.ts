/*
 * Checks when `wayPastKiosk` gives a way onward and when its null keeps the advertiser there.
 */
import { readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { FROM_MARKET } from '@/eventForm/routeParams';
import { wayPastKiosk } from './wayPastKiosk';

const profile = readAdvertiserProfile({ kioskApproved: true, advertiserId: 17 });

// The first and third cases share the approved profile; only `stagedPhotosKey` turns the result.
test.each([
  ['who has a kiosk and wants an event goes on to it', {}, profile, true],
  ['who has no kiosk yet stays', {}, null, false],
  ['who types what their photos don’t say stays', { stagedPhotosKey: 'run' }, profile, false],
])('%s', (_who, params, known, goesOn) =>
  expect(wayPastKiosk({ ...FROM_MARKET, ...params }, known) !== null).toBe(goesOn),
);

/*
 * Checks which province and district count as a member's own, first with a browsed town and then
 * with the phone's position. The in-memory phone and the mocked reverse geocoder stand in for the
 * device and the map service, and each test starts signed in and browsing nowhere.
 */
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { reverseGeocodingNaver } from '@/core/http/reverseGeocodingNaver';
import { browseRegion, NOWHERE } from '@/location/browsedRegion';
import { phone } from '@/platform/location.memory';
import { resolveLocalCandidateLocation } from './localCandidateLocation';

jest.mock('@/core/http/reverseGeocodingNaver');

const point = { latitude: 37.36, longitude: 127.1 };
const BUNDANG = { ok: true, sdName: '경기도', sggName: '성남시' };

beforeEach(() => {
  writeAtom(tokenState, 'token');
  browseRegion(NOWHERE);
});

test('a member’s candidates are those of the town in which they browse', async () => {
  // The town's address names its province, so it is parsed directly and no reverse geocoding is
  // needed.
  browseRegion({ area: '전국', town: { address: '경기도 성남시 분당구 정자동', coordinate: point } });
  expect(await resolveLocalCandidateLocation()).toMatchObject(BUNDANG);
});

test.each([
  ['where the phone is', 'granted', '경기도 성남시', BUNDANG],
  ['a place without an address', 'granted', '', { errorCode: 'REGION_UNAVAILABLE' }],
  ['a phone that may not say', 'denied', '', { errorCode: 'PERMISSION_DENIED' }],
] as const)('%s counts for who browses nowhere', async (_case, status, address, expected) => {
  phone.permission = status;
  phone.reply = status;
  phone.lastFix = { position: point, ageMs: 0 };
  jest.mocked(reverseGeocodingNaver).mockResolvedValueOnce(address);
  // toMatchObject compares just the listed fields, so the message, address and point are left
  // unchecked.
  expect(await resolveLocalCandidateLocation()).toMatchObject(expected);
});

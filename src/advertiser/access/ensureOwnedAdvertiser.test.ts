import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { profileEntry } from '../profile/profileStore';
import { ensureOwnedAdvertiser } from './ensureOwnedAdvertiser';

const SHOP = {
  ...{ businessName: '한빛커피', address: '경기도 성남시 분당구 정자일로 95', detailAddress: '1층', homepage: '' },
  coordinate: { latitude: 37.36, longitude: 127.1 },
};
const KNOWN = { ...SHOP, roadAddress: SHOP.address, ownerUserId: '7', savedAt: 1, lastSource: 'user_confirm' };
const NONE = { advertiserRegistered: false };
const registered = (changes = {}) => ({
  advertiserRegistered: true,
  advertiserInfo: { ownerId: '7', ...SHOP, ...changes },
});

/** What the server says of the member, question after question. */
let registrations: object[];
let sent: object[];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  const isWrite = url.includes('update-profile');
  if (isWrite) sent.push(JSON.parse(body));
  const answer = isWrite ? { ok: true } : registrations.shift();
  return { status: answer ? 200 : 500, headers: new Headers(), text: async () => JSON.stringify(answer ?? {}) };
}) as unknown as typeof fetch;

const remember = (profile: object | null) => entries.set(profileEntry(), JSON.stringify(profile));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  sent = [];
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  remember(KNOWN);
});

test.each([{}, { lastSource: 'kiosk_approved' }, { lastSource: 'kiosk_deferred_by_user', confirmedAt: 1 }])(
  'a registration that the server has lost comes back from the phone, with %j',
  async (since) => {
    remember({ ...KNOWN, ...since });
    registrations = [NONE, NONE, registered()];
    expect(await ensureOwnedAdvertiser()).toMatchObject({ restored: true, profile: SHOP });
    expect(sent).toEqual([{ myId: 7, profile: SHOP }]);
  },
);

test('a server that writes the place down in its own way has kept the shop', async () => {
  const rounded = { address: '경기 성남시 분당구 정자일로 95', coordinate: { latitude: 37.4, longitude: 127.1 } };
  registrations = [NONE, NONE, registered(rounded)];
  expect((await ensureOwnedAdvertiser()).restored).toBe(true);
});

test.each([
  ['is there', [registered()]],
  ['is there, in as few words as a server may use', [{ isAdvertiser: 1, advertiserId: 5 }]],
  ['appears in the meantime', [NONE, registered({ address: '다른 곳' })]],
])('a registration that %s is never written over', async (_case, answers) => {
  registrations = answers;
  expect((await ensureOwnedAdvertiser()).restored).toBe(false);
  expect(sent).toEqual([]);
});

test.each([
  ['OWNED_ADVERTISER_READ_FAILED', KNOWN, []],
  ['OWNED_ADVERTISER_PROFILE_UNRESOLVED', KNOWN, [{}]],
  ['OWNED_ADVERTISER_PROFILE_UNRESOLVED', KNOWN, [{ message: '점검 중입니다.' }]],
  ['OWNED_ADVERTISER_PROFILE_UNRESOLVED', KNOWN, [NONE, { ok: true }]],
  ['ADVERTISER_OWNER_MISMATCH', KNOWN, [{ isAdvertiser: 1, advertiserInfo: { ownerId: 8 } }]],
  ['ADVERTISER_OWNER_MISMATCH', KNOWN, [{ ...NONE, advertiserInfo: { ownerId: 8 } }]],
  ['OWNED_REGISTRATION_RECORD_MISSING', null, [NONE]],
  ['LOCAL_REGISTRATION_NOT_CONFIRMED', { ...KNOWN, lastSource: 'ocr' }, [NONE]],
  ['OWNED_REGISTRATION_LOCATION_MISSING', { ...KNOWN, coordinate: { latitude: 0, longitude: 0 } }, [NONE]],
  ['OWNED_REGISTRATION_READBACK_MISMATCH', KNOWN, [NONE, NONE, registered({ businessName: '다른 가게' })]],
])('%s', async (code, known, answers) => {
  remember(known);
  registrations = answers;
  await expect(ensureOwnedAdvertiser()).rejects.toThrow(code);
  expect(sent).toHaveLength(code.includes('READBACK') ? 1 : 0);
});

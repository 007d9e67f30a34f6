/*
 * Checks the approval of a board from the login to the stored profile, with storage in memory and
 * a fetch that answers with a fixed shop. Each test starts with member 7 logged in, nothing stored
 * and the server naming 7 as the owner. The failing cases then change one of these, the owner or
 * the token.
 */
import { changeAdvertiserProfile, loadAdvertiserProfile, profileEntry } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { approveKiosk, rememberApproval, selectKioskApprovalProfile, wasApproved } from './approveKiosk';

// Only this switch is forced on and the other abilities stay real. With it off, `approveKiosk`
// would throw before it looked at the login.
jest.mock('@/core/config/abilities', () => ({
  ...jest.requireActual('@/core/config/abilities'),
  approvesKiosks: true,
}));

const SHOP = { businessName: '한빛커피', address: '경기도 성남시 분당구 정자일로 95' };
let ownerId: number;
// Reads `ownerId` when the answer is asked for, so a test can still change the owner after this is
// set up.
globalThis.fetch = (async () => ({
  status: 200,
  headers: new Headers(),
  text: async () => JSON.stringify({ ok: true, advertiserRegistered: true, advertiserInfo: { ...SHOP, ownerId } }),
})) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  ownerId = 7;
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
});

test('the approval is kept with the review that it belongs to', async () => {
  // The phone is known only on the device and has to survive the merge with the server's record,
  // while the old run key gives way to the new one.
  const known = { ...SHOP, ownerUserId: '7', phone: '031-1', kioskAnalysisRunKey: 'menu-old' };
  entries.set(profileEntry(), JSON.stringify(known));
  await approveKiosk('menu-new');
  const approved = {
    kioskApproved: true,
    phone: '031-1',
    kioskAnalysisRunKey: 'menu-new',
    lastSource: 'kiosk_approved',
  };
  expect(await loadAdvertiserProfile(7)).toMatchObject({ ...SHOP, ...approved });
});

test('an approval takes back that the kiosk was put off, and no change that the owner makes meanwhile', async () => {
  entries.set(profileEntry(), JSON.stringify({ ...SHOP, ownerUserId: '7', kioskDeferred: true }));
  const approval = approveKiosk();
  // Runs while the approval is still under way, so an approval that wrote back a profile read
  // earlier would lose this phone number.
  await changeAdvertiserProfile({ phone: '031-7' }, { userId: 7 });
  await approval;
  expect(await loadAdvertiserProfile(7)).toMatchObject({ kioskApproved: true, kioskDeferred: false, phone: '031-7' });
});

test('a board is known as approved until it sells something else', () => {
  const board = [{ id: 'a', name: '라떼', unitPrice: 4500, imageUri: 'blob:a' }];
  rememberApproval(board);
  // The id and the image don't count, and the price is found under either name, so both boards
  // come down to 라떼 at 4500.
  expect(wasApproved([{ id: 'a', name: '라떼', price: 4500 }])).toBe(true);
  expect(wasApproved([{ id: 'a', name: '라떼', price: 5000 }])).toBe(false);
});

test("another member's shop is neither approved nor mixed in", async () => {
  ownerId = 8;
  await expect(approveKiosk()).rejects.toThrow('ADVERTISER_OWNER_MISMATCH');
  expect(entries.has(profileEntry())).toBe(false);
  // Here the server's record is the member's own but the one on the device belongs to 8, so its
  // phone must not turn up in the result.
  const localProfile = { ownerUserId: '8', phone: '031-8' } as never;
  const profile = selectKioskApprovalProfile({ ownerId: 7, localProfile, serverProfile: { advertiserId: 7 } });
  expect(profile).toEqual({ advertiserId: 7, ownerUserId: '7', lastSource: 'server_db' });
});

test('who has logged out approves nothing', async () => {
  // The member id stays 7, which shows that an id without a token isn't enough.
  writeAtom(tokenState, '');
  await expect(approveKiosk()).rejects.toThrow('KIOSK_LOGIN_REQUIRED');
});

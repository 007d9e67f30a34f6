/*
 * Plays whole stretches of app use against in-memory stores and checks which records outlive a
 * logout, a change of member and the removal of a member. useTheApp fills the stores through the
 * real save functions, and the tests then call the code that ends or removes things and read back
 * what is left. Entries, secrets and drafts are emptied before each test, but the member id, the
 * native flag and the tab's notes are not. A test therefore sets the id itself, and puts the
 * native flag back when it has changed it.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { drafts } from '@/platform/draftDatabase.memory';
import { keptPictures } from '@/platform/keptPictures.memory';
import { entries } from '@/platform/keyValue.memory';
import { runtime } from '@/platform/runtime.memory';
import { failNextSecretWrites, secrets } from '@/platform/secureStore.memory';
import { tabMemory } from '@/platform/tabMemory.memory';
import { loadUnconfirmChatIds, saveReadBuf, saveUnconfirmChatIds } from './chatRecords';
import { ownKey } from './entryKey';
import { loadTempRewardMarketInfo, saveTempRewardMarketInfo } from './eventDraft';
import { claimLogin, clearAuthSessionOnly, clearLoginCredentials } from './lastLogin';
import { loadLoginInfo, loadLoginPassword, saveLoginInfo } from './loginIdentity';
import { removeAllItem } from './memberRecords';
import { loadPhoneQuickStart, savePhoneQuickStart } from './quickStart';
import { loadIsCheckNotAgain, loadLockPassword, saveIsCheckNotAgain, saveLockPassword } from './settings';
import { loadSignupProfile, saveSignupProfile } from './signupProfile';
import { loadStoredSession, withStoredSession } from './storedSession';

const PHONE = '010-1000-0001';
const PASSWORD = 'quillora-2027!';

/** What a member of some weeks has on the phone. */
async function useTheApp(memberId: number) {
  // Goes first, because the saves below that name no member file their records under the id in
  // this atom.
  writeAtom(idState, memberId);
  const session = { accessToken: 'access', refreshToken: 'refresh', memberId };
  await withStoredSession((_stored, save) => save(session));
  await saveLoginInfo({ mb_phonenumber: PHONE, type: 'phone' });
  // For a member other than the last one, claimLogin wipes the stored passwords and quick start.
  // The password is therefore saved only after it, by the second saveLoginInfo; given to the first
  // one, it would be gone again.
  await claimLogin(memberId);
  await saveLoginInfo({ mb_phonenumber: PHONE, type: 'phone', password: PASSWORD });
  await savePhoneQuickStart({ phoneLoginId: PHONE, password: PASSWORD });
  await saveSignupProfile({ ownerName: '김하늘', source: 'business_card_ocr' });
  await saveTempRewardMarketInfo(memberId, 'a', { title: '여름 빙수 한 그릇 더' });
  await saveLockPassword([1, 2, 3, 4]);
  await saveUnconfirmChatIds({ room: ['c1'] });
  await saveReadBuf({ c1: true }, 'room');
  tabMemory.keep(ownKey('draft'), '{}');
  await saveIsCheckNotAgain(true);
}

beforeEach(() => {
  for (const store of [entries, secrets, drafts]) store.clear();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('no entry outside of the secure store holds a secret', async () => {
  await useTheApp(7);
  const open = JSON.stringify([...entries]);
  for (const secret of ['access', PASSWORD, '["1","2","3","4"]']) expect(open).not.toContain(secret);
});

test('a logout ends the session and keeps the rest', async () => {
  await useTheApp(7);
  // On a phone clearAuthSessionOnly skips clearStoredPasswords, which is why quick start still has
  // its password below.
  runtime.native = true;
  await clearAuthSessionOnly();
  // The following tests count on browser behaviour, and beforeEach doesn't restore this flag.
  runtime.native = false;
  expect(await loadStoredSession()).toBeNull();
  expect(await loadLoginInfo()).toMatchObject({ phoneLoginId: PHONE });
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: PASSWORD });
  expect(await loadTempRewardMarketInfo(7)).toMatchObject({ title: '여름 빙수 한 그릇 더' });

  await useTheApp(7);
  // A session that could not be wiped must not look like a finished logout: the error is logged
  // and thrown on to the caller.
  failNextSecretWrites();
  await expect(clearAuthSessionOnly()).rejects.toThrow('SESSION_SAVE_FAILED');
});

test('in a browser a logout asks for the password again, and never ends the session of somebody else', async () => {
  await useTheApp(7);
  // The stored session is member 7's while this tab believes it is 8. The logout returns null
  // before it touches anything, so the session is still there.
  writeAtom(idState, 8);
  expect([await clearAuthSessionOnly(), await loadStoredSession()]).toEqual([null, expect.anything()]);
  writeAtom(idState, 7);
  await clearAuthSessionOnly();
  writeAtom(idState, '');
  expect([await loadStoredSession(), await loadLoginPassword()]).toEqual([null, '']);
  // The secret is emptied, but the open quick start entry still has the number, so the login can
  // be offered with the password left to type.
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: '' });
});

test('a password that was reset is offered nowhere, the number still is', async () => {
  await useTheApp(7);
  await clearLoginCredentials();
  expect(await loadLoginPassword()).toBe('');
  expect(await loadLoginInfo()).toBeUndefined();
  // clearLoginCredentials removes the login record and the passwords but not the quick start
  // entries; the number comes from those.
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: '' });
});

test('the next member on the phone finds nothing of the last one, who finds everything again', async () => {
  await useTheApp(7);
  await clearAuthSessionOnly();
  await saveLoginInfo({ mb_phonenumber: '010-1000-0002', type: 'phone' });
  // The noted owner is still 7, so claiming the login for 8 drops the quick start number as well.
  // Without this call the next member would be offered the number of the last one.
  await claimLogin(8);
  writeAtom(idState, 8);
  expect((await loadLoginInfo())?.phoneLoginId).toBe('010-1000-0002');
  expect([await loadPhoneQuickStart(), await loadLoginPassword()]).toEqual([null, '']);
  // Nothing of member 7 was deleted for this: the records are looked up under 8, where nothing has
  // been saved.
  expect([await loadUnconfirmChatIds(), await loadLockPassword()]).toEqual([undefined, undefined]);
  expect([await loadSignupProfile(), await loadTempRewardMarketInfo(8)]).toEqual([null, null]);
  // This setting belongs to the device, so it holds for whoever is logged in.
  expect(await loadIsCheckNotAgain()).toBe(true);

  // Setting the id back is enough to find the records again, since they stayed under their own
  // member's name.
  writeAtom(idState, 7);
  expect([await loadUnconfirmChatIds(), await loadLockPassword()]).toEqual([{ room: ['c1'] }, [1, 2, 3, 4]]);
  expect(await loadSignupProfile()).toMatchObject({ ownerName: '김하늘' });
});

/** Everything on the device but what says that it is the device's. */
const held = () =>
  [...entries.keys(), ...drafts.keys(), ...secrets.keys(), ...tabMemory.keys()].filter(
    (key) => key !== 'isCheckNotAgain',
  );

test('who leaves the service leaves nothing behind, and takes nothing of the others with them', async () => {
  // The ids are chosen for their shared first digit: "member.71.x" starts with "member.7" but not
  // with "member.7.". Without the closing dot in the prefix, removing 7 would take the records of
  // 71 too.
  await useTheApp(71);
  await useTheApp(7);
  const others = held().filter((key) => key.startsWith('member.71.'));
  await withStoredSession((_stored, save) => save(null));
  writeAtom(idState, '');
  // A save that is still under way counts too.
  void saveTempRewardMarketInfo(7, 'b', { title: '겨울 붕어빵' });
  // The id is passed in because nobody is logged in by now. The save begun just before is not
  // awaited here; removeAllItem has to wait for it, or its draft would turn up after the cleaning.
  await removeAllItem(7);
  expect(held()).toEqual(others);
  // Proves that member 71 had something to lose, so that two empty lists can't pass as equal. A
  // further record per member in useTheApp changes this number.
  expect(others).toHaveLength(9);

  // A picture that can't be deleted keeps no secret alive, and is tried again.
  await useTheApp(7);
  // Pictures are cleared as the last step of the removal, so this error comes when the other
  // records are already gone.
  const names = jest.spyOn(keptPictures, 'names').mockImplementation(() => {
    throw new Error('no permission');
  });
  await expect(removeAllItem(7)).rejects.toThrow('no permission');
  names.mockRestore();
  expect(held().filter((key) => key.startsWith('member.7.'))).toEqual([]);

  await useTheApp(7);
  // Member 7 logged in last, so forgetLogin returns early for 71 and the login record of 7 stays.
  await removeAllItem(71);
  expect(await loadLoginInfo()).toMatchObject({ phoneLoginId: PHONE });
  expect(held().filter((key) => key.startsWith('member.71.'))).toEqual([]);
});

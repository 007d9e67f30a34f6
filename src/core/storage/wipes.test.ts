/*
 * Checks what is left on the device after a logout, a password reset, a withdrawal and a change of
 * member. `useTheApp` fills the memory stores through the real savers, then a test runs a wipe and
 * looks at the rest through the loaders or at the raw keys. The wipes take the member from
 * `idState`, while `claimRecords` hands the records over to whoever logs in, so a test may set one
 * without the other.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { runtime } from '@/platform/runtime.memory';
import { failNextSecretWrites, secrets } from '@/platform/secureStore.memory';
import { setAiGuideCompleted } from './aiGuide';
import { loadUnconfirmChatIds, saveReadBuf, saveUnconfirmChatIds } from './chatRecords';
import { claimRecords } from './claimRecords';
import { loadTempRewardMarketInfo, saveTempRewardMarketInfo } from './eventDraft';
import { DOMAIN_DRAFT_PREFIX, UNCONFIRMED_PAYMENTS_PREFIX } from './keys';
import { loadLoginInfo, loadLoginPassword, saveLoginInfo } from './loginIdentity';
import { loadPhoneQuickStart, savePhoneQuickStart } from './quickStart';
import { loadIsCheckNotAgain, loadLockPassword, saveIsCheckNotAgain, saveLockPassword } from './settings';
import { loadSignupProfile, saveSignupProfile } from './signupProfile';
import { loadStoredSession, withStoredSession } from './storedSession';
import {
  clearAuthSessionOnly,
  clearLoginCredentials,
  clearRegistrationDataAfterWithdrawal,
  removeAllItem,
} from './wipes';

const PHONE = '010-1000-0001';
const PASSWORD = 'quillora-2027!';

/** What a member of some weeks has on the phone. */
async function useTheApp(memberId: number) {
  // The logout compares this id with the one in the session, and the withdrawal builds the names
  // of the drafts from it.
  writeAtom(idState, memberId);
  const session = { accessToken: 'access', refreshToken: 'refresh', memberId };
  await withStoredSession((_stored, save) => save(session));
  await claimRecords(memberId);
  await saveLoginInfo({ mb_phonenumber: PHONE, type: 'phone', password: PASSWORD });
  await savePhoneQuickStart({ phoneLoginId: PHONE, password: PASSWORD });
  await saveSignupProfile({ ownerName: '김하늘', source: 'business_card_ocr' });
  await saveTempRewardMarketInfo(memberId, 'a', { title: '여름 빙수 한 그릇 더' });
  await saveLockPassword([1, 2, 3, 4]);
  await saveUnconfirmChatIds({ room: ['c1'] });
  await saveReadBuf({ c1: true }, 'room');
  await saveIsCheckNotAgain(true);
  await setAiGuideCompleted();
}

beforeEach(() => {
  for (const store of [entries, secrets, drafts]) store.clear();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('no entry outside of the secure store holds a secret', async () => {
  await useTheApp(7);
  // Names and values go into one text, so that both are searched.
  const open = JSON.stringify([...entries]);
  for (const secret of ['access', PASSWORD, '["1","2","3","4"]']) expect(open).not.toContain(secret);
});

test('a logout ends the session and keeps the rest', async () => {
  await useTheApp(7);
  // On a phone the logout skips `clearStoredPasswords`, which is why quick start still has its
  // password below. The switch goes back before the expectations, because `beforeEach` doesn't
  // reset it.
  runtime.native = true;
  await clearAuthSessionOnly();
  runtime.native = false;
  expect(await loadStoredSession()).toBeNull();
  expect(await loadLoginInfo()).toMatchObject({ phoneLoginId: PHONE });
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: PASSWORD });
  expect(await loadTempRewardMarketInfo(7)).toMatchObject({ title: '여름 빙수 한 그릇 더' });

  // The session has ended above, so there has to be a new one whose removal can be refused. The
  // caller must hear of that refusal.
  await useTheApp(7);
  failNextSecretWrites();
  await expect(clearAuthSessionOnly()).rejects.toThrow('SESSION_SAVE_FAILED');
});

test('in a browser a logout asks for the password again, and never ends the session of somebody else', async () => {
  await useTheApp(7);
  // The stored session is still that of member 7, so the logout of member 8 returns null before it
  // deletes anything.
  writeAtom(idState, 8);
  expect([await clearAuthSessionOnly(), await loadStoredSession()]).toEqual([null, expect.anything()]);
  writeAtom(idState, 7);
  await clearAuthSessionOnly();
  writeAtom(idState, '');
  expect([await loadStoredSession(), await loadLoginPassword()]).toEqual([null, '']);
  // The number lies apart from the secret that was deleted, so quick start still offers it, with
  // an empty password.
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: '' });
});

test('a password that was reset is offered nowhere, the number still is', async () => {
  await useTheApp(7);
  await clearLoginCredentials();
  expect(await loadLoginPassword()).toBe('');
  // Unlike a browser's logout, this also removes the login info itself.
  expect(await loadLoginInfo()).toBeUndefined();
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: '' });
});

test('a withdrawal leaves only the seen guide, also when saves are still under way', async () => {
  await useTheApp(7);
  // Neither save is awaited, so both may still be writing when the wipe begins; no entry of theirs
  // may turn up afterwards.
  saveUnconfirmChatIds({});
  saveReadBuf({}, 'another room');
  const payments = (memberId: number) => `${UNCONFIRMED_PAYMENTS_PREFIX}${memberId}`;
  const board = (memberId: number) => `${DOMAIN_DRAFT_PREFIX}${memberId}:domain-1-a`;
  // Planted for two members, so that the wipe has to tell the leaving member 7 from member 8 by
  // the id in the key.
  for (const memberId of [7, 8]) {
    entries.set(payments(memberId), '[]');
    entries.set(board(memberId), '{}');
  }
  // Neither half of the withdrawal ends the session, so the caller does it first.
  await withStoredSession((_stored, save) => save(null));
  await clearRegistrationDataAfterWithdrawal();
  await removeAllItem();
  // A repeated pass must still spare the guide and what belongs to member 8.
  await removeAllItem();
  // What another member of this phone has paid is still to be confirmed, and their menu to be finished.
  expect([...entries.keys()]).toEqual(['QUILLORA_AI_GUIDE_DONE', payments(8), board(8)]);
  // The session went with the null above, the passwords with the first half, and the screen lock
  // with `removeAllItem`.
  expect([secrets.size, drafts.size]).toEqual([0, 0]);
});

test('the next member on the phone finds nothing of the last one, the same member finds everything', async () => {
  await useTheApp(7);
  await clearAuthSessionOnly();
  // The id is a text here and was a number before; it must still count as the same member, whose
  // records stay.
  expect(await claimRecords('7')).toBe(false);
  expect(await loadLockPassword()).toHaveLength(4);

  // Saved before the claim, as the new member's own login: the claim has to drop the records of
  // member 7 and yet leave this number.
  await saveLoginInfo({ mb_phonenumber: '010-1000-0002', type: 'phone' });
  expect(await claimRecords(8)).toBe(true);
  expect((await loadLoginInfo())?.phoneLoginId).toBe('010-1000-0002');
  expect(await loadPhoneQuickStart()).toBeNull();
  expect([await loadUnconfirmChatIds(), await loadLockPassword()]).toEqual([undefined, undefined]);
  expect([await loadSignupProfile(), await loadLoginPassword()]).toEqual([null, '']);
  expect(await loadTempRewardMarketInfo(8)).toBeNull();
  // Event drafts are looked up by member id, so that of member 7 outlasts the change while member
  // 8 finds none.
  expect(await loadTempRewardMarketInfo(7)).toMatchObject({ title: '여름 빙수 한 그릇 더' });
  expect(entries.has('room@readerBuf')).toBe(false);
  // This wish belongs to the device and not to a member, so the claim leaves it alone.
  expect(await loadIsCheckNotAgain()).toBe(true);
});

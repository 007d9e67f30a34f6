/*
 * Checks how login, quick start, sign-up, chat, friend and PIN records cope with odd input: mail
 * addresses, blank fields, records of older versions and damaged text. Damaged or older records
 * are set directly in the in-memory stores, past the save functions, and then read with the real
 * load functions. Both stores are emptied before each test.
 */
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { secrets } from '@/platform/secureStore.memory';
import { loadChatRoomList, loadUnconfirmChatIds } from './chatRecords';
import { ownKey } from './entryKey';
import { loadFriendList } from './friendRecords';
import {
  loadLoginInfo,
  loadLoginPassword,
  normalizePhoneLoginId,
  sanitizeLoginInfo,
  saveLoginInfo,
} from './loginIdentity';
import { loadPhoneQuickStart, savePhoneQuickStart } from './quickStart';
import { ownSecret } from './secrets';
import { loadLockPassword } from './settings';
import { loadSignupProfile, saveSignupProfile } from './signupProfile';

beforeEach(() => {
  for (const store of [entries, secrets]) store.clear();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

// Text is trimmed, a mail address gives nothing, and neither does a value that isn't text, even a
// number.
test.each([
  [' 010-1234-5678 ', '010-1234-5678'],
  ['sky@example.com', ''],
  [1012345678, ''],
])('%j gives the login id "%s"', (value, id) => expect(normalizePhoneLoginId(value)).toBe(id));

// sanitizeLoginInfo turns each field into text before it is normalized, so the member number 12
// counts here as "12". The first usable field in the order of LOGIN_ID_FIELDS wins, and "email" is
// among them, which is how a number kept there is found.
test.each([
  ['a number kept as mail address', { email: '01012345678' }, '01012345678'],
  ['a mail address alone', { email: 'sky@example.com', phoneNumber: 'sky@example.com' }, ''],
  ['a member number alone', { mb_id: 12 }, '12'],
])('the login record of %s', (_name, record, id) => {
  const clean = sanitizeLoginInfo({ ...record, password: 'x', mb_password: 'x', mb_email: 'sky@example.com' });
  expect(clean).toMatchObject({ phoneLoginId: id, loginId: id });
  // With an empty id the field is left out, not set to ''.
  expect(clean.phoneNumber).toBe(id || undefined);
  for (const field of ['email', 'mb_email', 'password', 'mb_password']) expect(clean).not.toHaveProperty(field);
});

test('a login record of an older version is read without its secrets', async () => {
  // The cleaning happens on loading too, so a password in an old record doesn't reach the caller.
  entries.set('loginInfo', JSON.stringify({ phoneLoginId: '010', password: 'old', mb_email: 'sky@example.com' }));
  expect(await loadLoginInfo()).toEqual({ phoneLoginId: '010', loginId: '010', phoneNumber: '010' });
});

test('an empty password is no reason to take the other one; a record that is not kept fails the login', async () => {
  // The passwords are chosen with ??, which passes over null and undefined only: '' wins over
  // 'other', and nothing is saved.
  await saveLoginInfo({ phoneLoginId: '010', password: '', mb_password: 'other' });
  expect(await loadLoginPassword()).toBe('');
  failNextWrites();
  await expect(saveLoginInfo({ phoneLoginId: '010' })).rejects.toThrow('no space left');
});

test('quick start keeps a whole login or none, and knows at least the number', async () => {
  await savePhoneQuickStart({ phoneLoginId: 'sky@example.com', password: 'x' });
  await savePhoneQuickStart({ phoneLoginId: '010', password: '' });
  // Both calls returned before their first write, so not even the number was noted.
  expect([await loadPhoneQuickStart(), entries.size]).toEqual([null, 0]);
  entries.set('quillora_phone_signup_registered_v1', '{"phoneLoginId":"010","registered":true}');
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: '010', password: '' });
});

test('the sign-up profile gathers fields, drops blank ones and keeps the read business card', async () => {
  await saveSignupProfile({ ownerName: '김하늘', businessName: '하늘분식', businessCardOcrCompleted: false });
  expect(await loadSignupProfile()).toMatchObject({ businessCardOcrCompleted: false });
  // Both saves run at once and both must last: neither may overwrite the fields of the other. The
  // blank name removes the earlier one, and the source remains the business card although the
  // second save names another.
  await Promise.all([
    saveSignupProfile({ businessCardOcrCompleted: true }),
    saveSignupProfile({ ownerName: ' ', phone: '010', source: 'account_screen_recovery' }),
  ]);
  const profile = await loadSignupProfile();
  expect(profile).toMatchObject({ businessName: '하늘분식', phone: '010', source: 'business_card_ocr' });
  expect(profile).not.toHaveProperty('ownerName');

  // The profile outlives the loss of this entry, so it must be readable from a second place as
  // well.
  entries.delete(ownKey('quillora_signup_profile_v1'));
  expect(await loadSignupProfile()).toEqual(profile);
  // Damaged text counts as no profile, and must not keep the next save from working.
  entries.set(ownKey('quillora_signup_profile_v1'), '{damaged');
  expect(await loadSignupProfile()).toBeNull();
  expect(await saveSignupProfile({ phone: '011' })).toMatchObject({ phone: '011' });
});

const person = { mb_id: 2, mb_nick: '바다' };

// Absent and damaged are told apart: no chat room list is an empty record, an unreadable one is
// undefined. Inside a readable record only the damaged parts are dropped, so room "1" survives
// beside a room that is null.
test.each([
  ['an absent record', 'chatRoomList', undefined, loadChatRoomList, {}],
  ['a text that is no JSON', 'chatRoomList', '{damaged', loadChatRoomList, undefined],
  ['a list in a record’s place', 'unconfirmChatIds', '["room"]', loadUnconfirmChatIds, undefined],
  ['one damaged room', 'unconfirmChatIds', '{"room":null,"1":["a"]}', loadUnconfirmChatIds, { 1: ['a'] }],
  ['one damaged friend', 'friendList', JSON.stringify([null, {}, person]), loadFriendList, [person]],
])('%s: what can be read is kept', async (_name, record, text, load, value) => {
  if (text) entries.set(ownKey(record), text);
  expect(await load()).toEqual(value);
});

test('a damaged PIN is none: a shorter one would be easier to guess', async () => {
  // Dropping the null would leave a PIN of three digits, so the whole PIN is given up instead.
  secrets.set(ownSecret('lockPassword'), '[1,2,null,4]');
  expect(await loadLockPassword()).toBeUndefined();
});

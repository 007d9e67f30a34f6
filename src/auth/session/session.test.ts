/*
 * Drives login, restore, reload and logout from end to end against in-memory storage and a
 * scripted fetch, then compares the session atoms with what is stored. A test puts answers under
 * the last part of a request's path; a path without one behaves like a lost connection. Storage
 * and atoms are shared by the tests, so the hook before each test logs out first and empties them
 * afterwards. Some writes land after the awaited call has returned, which is why many steps wait
 * for them before they look or go on.
 */
import { unconfirmChatIdsState } from '@/core/atoms/chat';
import { bankInfoState, friendListState, idState, nicknameState, pointState } from '@/core/atoms/member';
import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { isSetScreenLockState, lockPasswordState } from '@/core/atoms/settings';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { loadUnconfirmChatIds } from '@/core/storage/chatRecords';
import { loadLoginInfo, loadLoginPassword } from '@/core/storage/loginIdentity';
import { ownSecret } from '@/core/storage/secrets';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { loadStoredSession, withStoredSession } from '@/core/storage/storedSession';
import { owner } from '@/platform/deviceLock.memory';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { failNextSecretWrites, secrets } from '@/platform/secureStore.memory';
import { resetRoot } from '@/ui/navigation/rootNavigation';
import { setUserInfo } from './commitSession';
import { duplicateLogout, otherTabLogout, refreshVerifyLogout, userLogOut } from './logout';
import { reloadMember } from './reloadMember';
import { restoreSession } from './restoreSession';

// Navigation is replaced by a mock, so a test can check which screen a logout leads to and with
// which options.
jest.mock('@/ui/navigation/rootNavigation', () => ({ resetRoot: jest.fn() }));

/**
 * What the server says to a login of member `id`. `more` is spread last and replaces whole fields:
 * a test that adds to `userInfo` has to spread the former `userInfo` into it, or the member's id
 * is lost.
 */
const loginOf = (id: number, more: object = {}) => ({
  ok: true,
  accessToken: `access-${id}`,
  refreshToken: `refresh-${id}`,
  userInfo: { mb_id: id, mb_nick: `회원${id}`, mb_phonenumber: `0101000000${id}` },
  ...more,
});
/**
 * The same number as the `mb_phonenumber` of member 1, only with hyphens: 010-1000-0001 is stored
 * as 01010000001.
 */
const HANEUL = { phoneLoginId: '010-1000-0001', password: 'haneul-pass' };

/**
 * Gives writes and requests that nobody awaits the time to finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
/**
 * The access token in memory, then the stored access and refresh tokens. Comparing all three shows
 * at once when memory and storage have drifted apart.
 */
const tokens = async () => {
  const { accessToken, refreshToken } = (await loadStoredSession()) ?? {};
  return [readAtom(tokenState), accessToken, refreshToken];
};
const whole = (id: number) => [`access-${id}`, `access-${id}`, `refresh-${id}`];
const NONE = [undefined, undefined, undefined];

/** The next answers of the server, by path. */
const answers: Record<string, () => Promise<{ status: number; body: object }>> = {};
/**
 * The paths requested so far, in order, with which a test proves that a request was made once or
 * not at all.
 */
const asked: string[] = [];
globalThis.fetch = (async (url: string) => {
  const path = url.slice(url.lastIndexOf('/') + 1);
  asked.push(path);
  // Without a scripted answer it rejects with a TypeError, as fetch does when the network fails.
  // An unreachable server is therefore the default.
  const { status, body } = await (answers[path] ?? (() => Promise.reject(new TypeError('Failed to fetch'))))();
  return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
}) as unknown as typeof fetch;

/** The app was closed and is opened again. */
async function restart(): Promise<void> {
  // Pending writes must reach storage before the atoms are emptied, else the new start would find
  // a half-stored login.
  await settle();
  for (const one of [tokenState, refreshTokenState]) writeAtom(one, undefined);
  writeAtom(idState, '');
}

// The order matters: the logout itself makes a request and resets the root, so `asked` and the
// mock are emptied after it. The scripted answers go before it, so it runs without a server.
beforeEach(async () => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  for (const path of Object.keys(answers)) delete answers[path];
  writeAtom(noticesState, []);
  await userLogOut();
  entries.clear();
  secrets.clear();
  asked.length = 0;
  jest.mocked(resetRoot).mockClear();
});

test('a login stands in the atoms and on the phone, its password only among the secrets', async () => {
  // Left over from an earlier forced logout; the login has to set it back to false.
  writeAtom(logOutState, 'refreshVerify');
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await settle();
  expect([await tokens(), readAtom(idState), readAtom(nicknameState), readAtom(logOutState)]).toEqual([
    whole(1),
    1,
    '회원1',
    false,
  ]);
  expect([(await loadLoginInfo())?.phoneLoginId, await loadLoginPassword()]).toEqual(['01010000001', 'haneul-pass']);
  // `entries` is the plain store. The password may turn up in `secrets`, but in no plain value.
  expect([...entries.values()].join()).not.toContain('haneul-pass');
});

// Each case lets a single write fail, once in the secure store and once in the plain one. Either
// must reject the second login as a whole, with member 1 still in the atoms and in storage.
test.each<[string, () => void]>([
  ['the secure store shut', () => failNextSecretWrites(1)],
  ['the phone full', () => failNextWrites(1)],
])('a login that finds %s leaves the session from before', async (_case, fail) => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  // Lets the first login finish writing, or one of its late writes would use up the failure meant
  // for the second.
  await settle();
  fail();
  await expect(setUserInfo(loginOf(2))).rejects.toThrow('SESSION_SAVE_FAILED');
  await settle();
  expect([await tokens(), readAtom(idState)]).toEqual([whole(1), 1]);
});

test('a login without a refresh token keeps its member’s, and never somebody else’s', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  // An empty refresh token for the same member keeps refresh-1 beside the new access token. For
  // member 2 below it stays empty, since refresh-1 belongs to somebody else.
  await setUserInfo(loginOf(1, { accessToken: 'next', refreshToken: '' }), 'native', HANEUL);
  expect(await tokens()).toEqual(['next', 'next', 'refresh-1']);
  await setUserInfo(loginOf(2, { refreshToken: '' }));
  expect(await tokens()).toEqual(['access-2', 'access-2', '']);
  await restart();
  // Without a refresh token the restore gives up before it asks the server, hence the empty list
  // of requests.
  expect([await restoreSession(), asked]).toEqual([{ state: 'none' }, []]);
});

test('what a server leaves out when it names the member again stays as it was', async () => {
  const account = { mb_acct_bank: '국민', mb_acct_num: '110-123', mb_point: 500 };
  await setUserInfo(loginOf(1, { userInfo: { ...loginOf(1).userInfo, ...account } }), 'native', HANEUL);
  // Only the id and a new nickname come back. Points, bank account and login number are left out
  // and must survive.
  answers.verifyLoginInfo = async () => ({ status: 200, body: { userInfo: { mb_id: 1, mb_nick: '하늘' } } });
  expect(await reloadMember()).toBe(true);
  // The account number is shown by its last four digits: 110-123 has the digits 110123, which
  // leaves 0123.
  expect([readAtom(nicknameState), readAtom(pointState), readAtom(bankInfoState)]).toEqual([
    '하늘',
    500,
    { bank: '국민', number: '···· 0123' },
  ]);
  expect((await loadLoginInfo())?.phoneLoginId).toBe('01010000001');
});

test('the next member finds neither the password nor the profile of the one before', async () => {
  await setUserInfo(loginOf(1, { userInfo: { ...loginOf(1).userInfo, businessName: '하늘분식' } }), 'native', HANEUL);
  // This login brings no credentials, so a password found afterwards could only be that of member
  // 1.
  await setUserInfo(loginOf(2));
  expect(await loadLoginPassword()).toBe('');
  expect(await loadSignupProfile()).not.toHaveProperty('businessName');
});

test('who logs in above the Home of somebody else takes over nothing of them', async () => {
  // No logout comes between the two logins: the second one has to clear the chat and friend atoms
  // itself, and the stored unconfirmed chats too.
  await setUserInfo(loginOf(1), 'native', HANEUL);
  writeAtom(unconfirmChatIdsState, { room: ['c1'] });
  writeAtom(friendListState, [{ mb_id: 3, mb_nick: '가람' }]);
  await settle();
  await setUserInfo(loginOf(2));
  await settle();
  expect([readAtom(unconfirmChatIdsState), readAtom(friendListState), await tokens()]).toEqual([{}, [], whole(2)]);
  expect(await loadUnconfirmChatIds()).toBeUndefined();
});

test('a lock whose PIN is lost ends with the next full login', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  writeAtom(isSetScreenLockState, true);
  writeAtom(lockPasswordState, [1, 2, 3, 4]);
  await settle();
  await userLogOut();
  // The PIN is still among the secrets, so the lock outlasts a logout and a login. Once the secret
  // is deleted, the same round turns the lock off, as no PIN could open it any more.
  await setUserInfo(loginOf(1), 'native', HANEUL);
  expect(readAtom(isSetScreenLockState)).toBe(true);
  secrets.delete(ownSecret('lockPassword'));
  await userLogOut();
  await setUserInfo(loginOf(1), 'native', HANEUL);
  expect(readAtom(isSetScreenLockState)).toBe(false);
});

test('whoever waits at start waits for one restore, which keeps how the member logged in', async () => {
  await setUserInfo(loginOf(4, { userInfo: { ...loginOf(4).userInfo, mb_sns_id: 'kakao-4' } }), 'kakao');
  await restart();
  answers.verifyLoginInfo = async () => ({ status: 200, body: { userInfo: loginOf(4).userInfo, token: 'newer' } });
  // Both calls share one promise. The third, made after it has settled, is answered from the
  // atoms, so one request serves all three.
  const outcomes = await Promise.all([restoreSession(), restoreSession()]);
  outcomes.push(await restoreSession());
  expect(outcomes).toEqual(Array(3).fill({ state: 'restored', userId: 4 }));
  expect(asked).toEqual(['verifyLoginInfo']);
  await settle();
  // The answer renews only the access token; refresh-4 stays because none came with it. The type
  // and the Kakao id, which it leaves out as well, also come from the stored login.
  expect(await tokens()).toEqual(['newer', 'newer', 'refresh-4']);
  expect(await loadLoginInfo()).toMatchObject({ type: 'kakao', kakaoId: 'kakao-4' });
});

test('a restore that is answered after a login by hand changes nothing', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await restart();
  let answer = () => {};
  // Holds the answer back until the test calls `answer`, so that the login by hand can overtake
  // the restore.
  answers.verifyLoginInfo = () =>
    new Promise((resolve) => {
      answer = () => resolve({ status: 200, body: loginOf(1) });
    });
  const late = restoreSession();
  // The request must have gone out by now: until then `answer` is still the empty function, and
  // calling it would leave the restore waiting forever.
  await settle();
  await setUserInfo(loginOf(2));
  answer();
  expect(await late).toEqual({ state: 'none' });
  await settle();
  expect([await tokens(), readAtom(idState)]).toEqual([whole(2), 2]);
});

// Status, body and the expected outcome. The last two are answers with status 200 that still can't
// restore anybody: one says no, the other names no member. None of the four may touch the stored
// tokens or fill the atoms.
test.each<[number, object, object]>([
  [401, { myId: 1 }, { state: 'refused', myId: 1 }],
  [500, { message: '점검 중' }, { state: 'unanswered' }],
  [200, { ok: false }, { state: 'failed' }],
  [200, { ok: true }, { state: 'failed' }],
])('a %d at start keeps the stored session for the next try', async (status, body, expected) => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await restart();
  answers.verifyLoginInfo = async () => ({ status, body });
  // The refresh succeeds, so a 401 that remains means the session itself has ended. It returns the
  // same access token, which keeps the stored values comparable in every case.
  answers.refresh = async () => ({ status: 200, body: { accessToken: 'access-1' } });
  expect(await restoreSession()).toMatchObject(expected);
  expect([await tokens(), readAtom(idState)]).toEqual([[undefined, 'access-1', 'refresh-1'], '']);
});

test('who comes back after weeks hears that they have to log in again', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await restart();
  answers.verifyLoginInfo = async () => ({ status: 401, body: {} });
  // A refusal with a known code is what makes this `expired`; a refresh that merely fails gives
  // `unanswered`.
  answers.refresh = async () => ({ status: 401, body: { code: 'REFRESH_SESSION_INVALID' } });
  expect(await restoreSession()).toEqual({ state: 'expired' });
});

test('once another device has taken the session, only a phone that recognises its owner keeps the password', async () => {
  // The refused restore casts doubt on who holds the phone. With device lock set up the password
  // stays, without it the password is wiped.
  for (const isSetUp of [true, false]) {
    owner.isSetUp = isSetUp;
    await setUserInfo(loginOf(1), 'native', HANEUL);
    await restart();
    answers.verifyLoginInfo = async () => ({ status: 401, body: { myId: 1 } });
    answers.refresh = async () => ({ status: 200, body: { accessToken: 'access-1' } });
    await restoreSession();
    expect(await loadLoginPassword()).toBe(isSetUp ? HANEUL.password : '');
  }
});

test('a start without a server says nothing against the session, which the next one takes up', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await restart();
  expect(await restoreSession()).toEqual({ state: 'unanswered' });
  answers.verifyLoginInfo = async () => ({ status: 401, body: {} });
  // `undefined` leaves the refresh without an answer. The other statuses come from a server in
  // trouble or lacking the route, and say nothing about the session either.
  for (const status of [undefined, 503, 429, 404]) {
    if (status) answers.refresh = async () => ({ status, body: { message: 'Cannot POST /refresh' } });
    expect(await restoreSession()).toEqual({ state: 'unanswered' });
  }
  answers.verifyLoginInfo = async () => ({ status: 200, body: loginOf(1) });
  expect(await restoreSession()).toEqual({ state: 'restored', userId: 1 });
});

test('a logout that the server never hears of leaves no session here', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  // No logout answer is scripted, so the request fails. The atoms and the stored session must be
  // gone all the same.
  await userLogOut();
  await settle();
  expect([await tokens(), readAtom(idState), await restoreSession()]).toEqual([NONE, '', { state: 'none' }]);
  expect(resetRoot).toHaveBeenCalledWith('Login');
});

test('an expired member reaches the login with a word, even when the phone will not forget the session', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await settle();
  // Deleting the session fails, so the login screen has to be forced, or the session still stored
  // would log the member in again. The count goes back to 0 afterwards, so that no failure is left
  // for later writes.
  failNextSecretWrites(50);
  await refreshVerifyLogout();
  failNextSecretWrites(0);
  expect(resetRoot).toHaveBeenCalledWith('Login', { forceLoginScreen: true });
  expect(readAtom(noticesState).map((notice) => notice.title)).toEqual(['로그인 만료']);
});

test.each([
  ['dup', '타 기기에서 로그인하여'],
  ['refreshVerify', '로그인 정보가 만료되어'],
  ['loggedOut', '다른 탭에서 로그아웃'],
] as const)('a tab that finds the session gone tells why it ended: %s', async (end, words) => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  // Ends the stored session as another tab would, leaving the reason behind for this tab to read.
  await withStoredSession((_stored, save) => save(null, end));
  await otherTabLogout();
  expect(readAtom(noticesState).map(({ message }) => message)).toEqual([expect.stringContaining(words)]);
});

test('a session that has expired takes none along that began since in another tab', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  // Storage now holds a newer session while the atoms still have access-1. The logout names
  // access-1 as the one that ended, so the newer one stays.
  await withStoredSession((_stored, save) => save({ accessToken: 'newer', refreshToken: 'newer', memberId: 1 }));
  await refreshVerifyLogout();
  expect((await loadStoredSession())?.accessToken).toBe('newer');
});

test('a login on another device ends the session here, one in another tab of the browser only renews it', async () => {
  await setUserInfo(loginOf(1), 'native', HANEUL);
  await settle();
  const ofOtherTab = { accessToken: 'of-other-tab', refreshToken: 'refresh-of-other-tab', memberId: 1 };
  // Storage moves ahead of the atoms, so the first call finds a session to follow and goes on with
  // it. By the second call both agree; nothing is left to follow, and it counts as a login on
  // another device.
  await withStoredSession((_stored, save) => save(ofOtherTab));
  writeAtom(logOutState, 'dup');
  await duplicateLogout();
  expect([readAtom(tokenState), readAtom(idState), readAtom(logOutState)]).toEqual(['of-other-tab', 1, false]);
  await settle();
  await duplicateLogout();
  expect([await tokens(), readAtom(idState), readAtom(noticesState)[0]?.title]).toEqual([NONE, '', '로그아웃']);
});

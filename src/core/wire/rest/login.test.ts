/*
 * Checks what the rules for logging in, renewing, joining and leaving make of an answer. The table
 * pairs a status and a raw body with the session read or the word for its failure. The tests after
 * it call the rules directly, for what the table doesn't cover: the wait after too many logins,
 * which may come from a header, and the member named in a refusal.
 */
import { exampleAnswers, PAGE } from '../exampleAnswers';
import { RULES } from '../rules';

/**
 * The number is what makes it a member: with an empty `userInfo` a login is incomplete.
 */
const member = { mb_id: 1 };
/**
 * The empty `refreshToken` is what a missing or null one is read as.
 */
const opened = { accessToken: 'a', refreshToken: '', userInfo: member };

// The same gap can mean different things: a login passes without a refresh token, a Kakao signup
// doesn't. For `isKaKaoMember` a 404 with JSON or "Cannot POST" means the call isn't offered, but
// one with a page stays unknown. A withdrawal whose account can't be found is done, yet only under
// 404; the same code under 500 proves nothing.
exampleAnswers({
  login: [
    [200, '{"accessToken":"a","userInfo":{"mb_id":1}}', opened],
    [
      200,
      '{"token":"a","refreshToken":null,"userInfo":{"mb_id":"1","mb_point":"1,500","mb_acct_num":123}}',
      { ...opened, userInfo: { mb_id: '1', mb_point: 1500, mb_acct_num: '123' } },
    ],
    [200, '{"accessToken":"a"}', 'incomplete'],
    [200, '{"accessToken":"a","userInfo":{}}', 'incomplete'],
    [200, '{"accessToken":7,"userInfo":{"mb_id":1}}', 'incomplete'],
    [200, '{"userInfo":{"mb_id":1}}', 'incomplete'],
    [200, '{"ok":false,"accessToken":"a","userInfo":{"mb_id":1}}', 'refused'],
    [200, 'true', 'noRecord'],
    [401, '{"code":"LOGIN_INVALID"}', 'LOGIN_INVALID'],
    [409, '{"code":"PASSWORD_SETUP_REQUIRED"}', 'PASSWORD_SETUP_REQUIRED'],
    [503, PAGE, 'noRecord'],
    [500, '{}', 'unknown'],
  ],
  verifyLoginInfo: [
    [200, '{"userInfo":{"mb_id":1}}', { ...opened, accessToken: '' }],
    [200, '{"accessToken":"a"}', 'incomplete'],
    [401, '{}', 'ended'],
    [503, '{}', 'unknown'],
  ],
  verifyLoginKakao: [
    [200, '{"userInfo":{"mb_id":1}}', { ...opened, accessToken: '' }],
    [403, '{}', 'noMember'],
  ],
  refresh: [
    [200, '{"token":"a"}', { accessToken: 'a', refreshToken: '' }],
    [200, '{"accessToken":"a","refreshToken":null}', { accessToken: 'a', refreshToken: '' }],
    [200, '{}', 'incomplete'],
    [200, '{"ok":false,"accessToken":"a"}', 'refused'],
    [401, '{}', 'ended'],
    [500, '{}', 'unknown'],
  ],
  logout: [
    [200, '{"ok":true}', { ok: true }],
    [200, '{}', 'unknown'],
  ],
  isKaKaoMember: [
    [200, '{}', { isMember: false, enrollmentCode: '' }],
    [200, '{"isKakaoMember":1}', { isMember: true, enrollmentCode: '' }],
    [200, '{"ok":false,"isMember":false}', { isMember: false, enrollmentCode: '' }],
    [200, '{"success":false,"needSignup":true}', { isMember: false, enrollmentCode: '' }],
    [200, '{"ok":false,"message":"점검 중입니다."}', 'refused'],
    [404, '{}', 'notOffered'],
    [404, 'Cannot POST /isKaKaoMember', 'notOffered'],
    [404, PAGE, 'unknown'],
    [409, '{}', 'needsLink'],
    [401, '{}', 'unconfirmed'],
    [503, '{}', 'unknown'],
  ],
  signupKakao: [
    [200, '{"accessToken":"a","refreshToken":"r"}', { accessToken: 'a', refreshToken: 'r', userInfo: null }],
    [200, '{"accessToken":"a","userInfo":{"mb_id":1}}', 'incomplete'],
    [401, '{}', 'refused'],
    [409, '{}', 'isMember'],
  ],
  loginKakao: [
    [200, '{"accessToken":"a","userInfo":{"mb_id":1}}', opened],
    [200, '{}', 'incomplete'],
  ],
  syncKakaoAccountProfile: [
    [200, '{"userInfo":{"mb_id":1}}', member],
    [200, '', 'done'],
  ],
  withdrawal: [
    [200, '', 'done'],
    [200, 'null', 'done'],
    [204, '', 'done'],
    [404, '{"code":"WITHDRAWAL_ACCOUNT_NOT_FOUND"}', 'done'],
    [404, '{"code":"user_not_found"}', 'done'],
    [404, '{"message":"ACCOUNT_NOT_FOUND"}', 'done'],
    [404, '{"code":"ROUTE_NOT_FOUND"}', 'unknown'],
    [404, '{"message":"not found"}', 'refused'],
    [200, '{"ok":false,"message":"정산이 끝나지 않은 이벤트가 있습니다."}', 'refused'],
    [500, '{"code":"ACCOUNT_NOT_FOUND"}', 'unknown'],
  ],
});

/**
 * On a whole second, since `toUTCString` drops milliseconds: 90,000 ms later must come out as
 * exactly 90.
 */
const now = Date.parse('2027-01-04T09:00:00Z');

// The body goes before the header, and 300 seconds apply when neither gives a usable wait. A date
// 5 seconds ago yields 1, not -5. A zero in `retryAfterSec` leads to 300, even with 30 in
// `retryAfterSeconds`.
test.each<[string, object, string | null, number]>([
  ['the body says', { retryAfterSec: 30 }, '120', 30],
  ['the header says in seconds', {}, '120', 120],
  ['the header says as a date', {}, new Date(now + 90_000).toUTCString(), 90],
  ['a date that has passed says', {}, new Date(now - 5000).toUTCString(), 1],
  ['nobody says', {}, null, 300],
  ['makes no sense', { retryAfterSec: 0, retryAfterSeconds: 30 }, null, 300],
])('too many logins wait as long as %s', (_case, data, retryAfter, waitSec) => {
  // A date in the header is measured against the clock, so without this the wait would depend on
  // the day of the run.
  jest.spyOn(Date, 'now').mockReturnValue(now);
  // Answers alike for whatever header is asked for; null stands for one that wasn't sent.
  const headers = { get: () => retryAfter };
  // Compares the wait alone and leaves the rest of the reply open.
  expect(RULES.login({ status: 429, data, headers })).toMatchObject({ waitSec });
});

// The table checks a 401 only for the word 'ended'; here the member's number from the body must
// come along with it.
test('who is asked about another device is named', () =>
  expect(RULES.verifyLoginInfo({ status: 401, data: { myId: 7 } })).toMatchObject({ why: 'ended', myId: 7 }));

import { canSubmitVerifiedPhone } from './phoneProof';
import { type CodeRoad, checkSmsCode, sendSmsCode } from './smsCode';

type Answer = { status: number; body?: unknown } | null;
/** What is answered next, the last one again and again. */
let answers: Answer[];
const sent: [path: string, body: unknown][] = [];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  sent.push([url.replace(/^.*\/|\?.*$/g, ''), JSON.parse(body)]);
  const answer = answers.length > 1 ? answers.shift() : answers[0];
  if (!answer) throw new TypeError('Failed to fetch');
  const { status, body: data } = answer;
  return { status, headers: new Headers(), text: async () => (data === undefined ? '' : JSON.stringify(data)) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  sent.length = 0;
});

test.each([
  [{ status: 200, body: { ok: true, channel: 'sms' } }, 'sent'],
  [{ status: 409, body: { message: 'duplicate_phone' } }, 'duplicate'],
  [{ status: 409 }, 'duplicate'],
  [{ status: 403, body: { message: 'RATE_LIMITED', retryAfterSec: 30 } }, 'rate'],
  [{ status: 400, body: { message: 'invalid_phone' } }, 'invalid'],
  [{ status: 503, body: { message: 'sms_provider' } }, 'delivery'],
  [{ status: 200, body: { ok: false } }, 'failed'],
  [null, 'offline'],
])('a send answered with %j is told as %s', async (given, state) => {
  answers = [given];
  expect(await sendSmsCode('010-2000-0001', 'signup')).toMatchObject({ state });
});

const NO_BODY = { status: 200 };
const REFUSED = { status: 500, body: { message: 'unknown_field' } };

test.each<[road: CodeRoad, given: Answer[], state: string, asked: string[]]>([
  ['identity', [REFUSED, NO_BODY], 'sent', ['sendSignUpPhoneAuth', 'sendSignUpPhoneAuth']],
  ['findId', [REFUSED, { status: 409 }], 'unregistered', ['sendFindIDPhoneAuth', 'sendFindIDPhoneAuth']],
  ['findId', [{ status: 200, body: { success: true } }], 'sent', ['sendFindIDPhoneAuth']],
  ['findId', [NO_BODY, REFUSED], 'sent', ['sendFindIDPhoneAuth']],
  ['identity', [{ status: 200, body: 'OK' }], 'sent', ['sendSignUpPhoneAuth']],
  ['findId', [null], 'offline', ['sendFindIDPhoneAuth']],
  ['findId', [{ status: 429 }], 'rate', ['sendFindIDPhoneAuth']],
  ['kakaoSignup', [{ status: 200, body: {} }], 'sent', ['sendSignUpPhoneAuth']],
  ['resetPassword', [{ status: 200, body: { channel: 'sms' } }], 'sent', ['sendResetPasswordPhoneAuth']],
  ['resetPassword', [REFUSED], 'failed', ['sendResetPasswordPhoneAuth']],
  ['quickSignup', [{ status: 404 }, NO_BODY], 'sent', ['send-verification', 'sendSignUpPhoneAuth']],
])('%s, answered with %j: %s after %j', async (road, given, state, asked) => {
  answers = given;
  expect(await sendSmsCode('01020000001', road)).toMatchObject({ state });
  expect(sent.map(([path]) => path)).toEqual(asked);
  if (asked.length > 1) expect(sent[1]?.[1]).toEqual({ phoneNumber: '01020000001' });
});

test.each([
  [{ status: 200, body: { ok: true, verified: true, verificationProof: '  ' } }, 'unreadable'],
  [{ status: 200, body: { ok: true, verificationProof: 'proof' } }, 'unreadable'],
  [{ status: 200, body: { ok: true, verified: false, verificationProof: 'proof' } }, 'unreadable'],
  [{ status: 409 }, 'wrong'],
  [{ status: 404 }, 'expired'],
  [{ status: 429 }, 'barred'],
  [{ status: 502 }, 'serverError'],
  [null, 'offline'],
])('a check answered with %j proves nothing: %s', async (given, state) => {
  answers = [given];
  expect(await checkSmsCode('01020000001', '123456', 'signup')).toEqual({ state });
});

test.each<[CodeRoad, Answer, string]>([
  ['resetPassword', { status: 200, body: { ok: false } }, 'wrong'],
  ['findId', { status: 200, body: { verified: false, verificationProof: 'proof' } }, 'wrong'],
  ['quickSignup', { status: 400 }, 'wrong'],
  ['findId', { status: 401, body: { message: 'invalid_code' } }, 'wrong'],
  ['signup', { status: 400 }, 'unreadable'],
  ['findId', { status: 200, body: { ok: true } }, 'unreadable'],
  ['resetPassword', { status: 200 }, 'unreadable'],
  ['identity', { status: 200 }, 'unreadable'],
  ['kakaoSignup', { status: 200, body: { verified: false } }, 'unreadable'],
  ['findId', { status: 429 }, 'barred'],
])('%s: a code that is refused with %j is told as %s', async (road, given, state) => {
  answers = [given];
  expect(await checkSmsCode('01020000001', '123456', road)).toEqual({ state });
});

test('a signup by Kakao goes on by the status alone, and one by phone never', async () => {
  answers = [{ status: 200 }];
  expect(await checkSmsCode('01020000001', '123456', 'kakaoSignup')).toMatchObject({ state: 'verified' });
  expect(await checkSmsCode('01020000001', '123456', 'signup')).toEqual({ state: 'unreadable' });
});

test('a proof counts for the number that was checked, however it was typed', async () => {
  answers = [{ status: 200, body: { verificationProof: 'proof' } }];
  const outcome = await checkSmsCode('+82 10-2000-0001', ' 123456 ', 'findId');
  expect(sent).toEqual([['verifyFindIdPhoneAuth', { phoneNumber: '01020000001', code: '123456', purpose: 'findId' }]]);
  const receipt = outcome.state === 'verified' ? outcome.receipt : null;
  expect(['01020000001', '821020000001'].map((phone) => canSubmitVerifiedPhone(receipt, phone))).toEqual([true, false]);
});

import { canSubmitVerifiedPhone } from './phoneProof';
import { checkSmsCode, sendSmsCode } from './smsCode';

let answer: { status: number; body?: unknown } | null;
const sent: [path: string, body: unknown][] = [];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  sent.push([url.replace(/^.*\/|\?.*$/g, ''), JSON.parse(body)]);
  if (!answer) throw new TypeError('Failed to fetch');
  const { status, body: data = {} } = answer;
  return { status, headers: new Headers(), text: async () => JSON.stringify(data) };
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
  answer = given;
  expect(await sendSmsCode('010-2000-0001', 'signup')).toMatchObject({ state });
});

test.each([
  [{ status: 200, body: { ok: true, verified: true, verificationProof: '  ' } }, 'unreadable'],
  [{ status: 200, body: { ok: true, verificationProof: 'proof' } }, 'unreadable'],
  [{ status: 200, body: { ok: true, verified: false, verificationProof: 'proof' } }, 'unreadable'],
  [{ status: 409 }, 'wrong'],
  [{ status: 404 }, 'expired'],
  [{ status: 429 }, 'refused'],
  [{ status: 502 }, 'serverError'],
  [null, 'offline'],
])('a check answered with %j proves nothing: %s', async (given, state) => {
  answer = given;
  expect(await checkSmsCode('01020000001', '123456', 'signup')).toEqual({ state });
});

test('a proof counts for the number that was checked, however it was typed', async () => {
  answer = { status: 200, body: { ok: true, verified: true, verificationProof: 'proof' } };
  const outcome = await checkSmsCode('+82 10-2000-0001', ' 123456 ', 'findId');
  expect(sent).toEqual([['verifyFindIdPhoneAuth', { phoneNumber: '01020000001', code: '123456', purpose: 'findId' }]]);
  const receipt = outcome.state === 'verified' ? outcome.receipt : null;
  expect(['01020000001', '821020000001'].map((phone) => canSubmitVerifiedPhone(receipt, phone))).toEqual([true, false]);
});

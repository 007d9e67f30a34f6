import { sendVerificationCode, VERIFICATION_PURPOSE, type VerificationPurpose } from './verificationCodes';

let answer: { status: number; body: unknown } | null;
const asked: { path: string; body: unknown }[] = [];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  asked.push({ path: url.replace(/^.*\/|=\d+$/g, ''), body: JSON.parse(body) });
  if (!answer) throw new TypeError('Failed to fetch');
  const text = answer.body === undefined ? '' : JSON.stringify(answer.body);
  return { status: answer.status, headers: new Headers(), text: async () => text };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  asked.length = 0;
});

const send = (purpose: VerificationPurpose) => sendVerificationCode({ phoneNumber: '+82 10-1234-5678', purpose });

test('each purpose has its own path, and a signup by Kakao none', async () => {
  answer = { status: 200, body: { ok: true, channel: 'quilloraChat', chatTopic: 'official' } };
  expect(await send(VERIFICATION_PURPOSE.SIGNUP)).toMatchObject({ ok: true, chatTopic: 'official' });
  await send(VERIFICATION_PURPOSE.FIND_ID);
  await send(VERIFICATION_PURPOSE.RESET_PASSWORD);
  expect(await send(VERIFICATION_PURPOSE.KAKAO_SIGNUP)).toEqual({
    ok: false,
    status: 0,
    reason: 'unsupported_purpose',
  });
  expect(asked).toEqual(
    ['signup', 'findId', 'resetPassword'].map((purpose, index) => ({
      path: `${['sendSignUpPhoneAuth', 'sendFindIDPhoneAuth', 'sendResetPasswordPhoneAuth'][index]}?cors`,
      body: { phoneNumber: '01012345678', purpose, preferredChannel: 'sms' },
    })),
  );
});

test.each<[number, unknown, string, object?]>([
  [200, { message: 'duplicate_phone' }, 'duplicate_phone'],
  [404, { message: 'phone_not_registered' }, 'phone_not_registered'],
  [403, undefined, 'rate_limited'],
  [403, { message: 'blocked' }, 'blocked'],
  [429, { message: 'rate', retryAfterSec: 60 }, 'rate', { retryAfterSec: 60 }],
  [200, { ok: true, success: false }, 'send_failed'],
  [200, { ok: 'true' }, 'send_failed'],
  [200, 'welcome', 'send_failed'],
])('%d with %j sent nothing: %s', async (status, body, reason, more = {}) => {
  answer = { status, body };
  expect(await send('signup')).toMatchObject({ ok: false, status, reason, ...more });
});

test('without an answer the member is told to look at the connection', async () => {
  answer = null;
  expect(await send('signup')).toEqual({ ok: false, status: 0, reason: 'network_error' });
});

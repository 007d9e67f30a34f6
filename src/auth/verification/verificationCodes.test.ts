/*
 * Runs sendVerificationCode against a fake fetch that records each request, then compares the
 * paths and bodies with what each purpose should send.
 */
import { sendVerificationCode } from './verificationCodes';

const asked: { path: string; body: unknown }[] = [];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  // Cuts all up to the last slash and the changing timestamp, so an address ending in
  // "/sendFindIDPhoneAuth?cors=123" is kept as "sendFindIDPhoneAuth?cors".
  asked.push({ path: url.replace(/^.*\/|=\d+$/g, ''), body: JSON.parse(body) });
  return { status: 200, headers: new Headers(), text: async () => '' };
}) as unknown as typeof fetch;

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));

test('each purpose has its own path, and a signup by Kakao none', async () => {
  const purposes = ['signup', 'findId', 'resetPassword', 'kakaoSignup'] as const;
  const states = [];
  // Awaited one by one, so the requests are recorded in the order of the purposes.
  for (const purpose of purposes) {
    states.push((await sendVerificationCode({ phoneNumber: '+82 10-1234-5678', purpose })).is);
  }
  expect(states).toEqual(['done', 'done', 'done', 'refused']);
  // Three entries for four purposes: the refused one must not reach fetch at all.
  expect(asked).toEqual(
    ['sendSignUpPhoneAuth', 'sendFindIDPhoneAuth', 'sendResetPasswordPhoneAuth'].map((path, index) => ({
      path: `${path}?cors`,
      body: { phoneNumber: '01012345678', purpose: purposes[index], preferredChannel: 'sms' },
    })),
  );
});

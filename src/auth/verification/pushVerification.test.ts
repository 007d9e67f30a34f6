import { readAtom, resetAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { requestMessengerOtp } from './messengerCodes';
import { extractSignupVerificationPayload, runSignupAuthOtpVerifyFromPushPayload } from './pushVerification';

const sent: unknown[] = [];
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  if (url.endsWith('/verify')) sent.push(JSON.parse(body));
  return { status: 200, ok: true, headers: new Headers(), text: async () => '{"requestId":31,"success":true}' };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  sent.length = 0;
  resetAtom(noticesState);
});

const push = (data: Record<string, unknown>, where: 'content' | 'trigger' = 'content') =>
  extractSignupVerificationPayload({
    request: { identifier: 'push', content: where === 'content' ? { data } : {}, trigger: { payload: data } },
  });

async function receive(data: Record<string, unknown>): Promise<void> {
  const payload = push({ type: 'SIGNUP_AUTH', ...data });
  if (payload) await runSignupAuthOtpVerifyFromPushPayload(payload);
}

test('the code that this phone asked for is sent back by itself, once', async () => {
  await requestMessengerOtp('010-1000-0001');
  await receive({ requestId: 31, message: '번호 1234567, 인증번호 [123456]' });
  await receive({ requestId: 31, otpCode: '123456' });
  expect(sent).toEqual([{ requestId: 31, code: '123456' }]);
});

test.each([
  [1, [{ requestId: 41, code: '654321' }]],
  [0, []],
])('a code that nobody here asked for waits for the member, who answers %i', async (answer, expected) => {
  const done = receive({ requestId: 41 + (answer ? 0 : 1), title: '654321' });
  const [notice] = readAtom(noticesState);
  expect([notice?.title, sent]).toEqual(['본인 인증 요청', []]);
  notice?.answer(answer);
  await done;
  expect(sent).toEqual(expected);
});

test('whoever said that it was them hears when that has failed', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const done = receive({ requestId: 61, title: '654321' });
  readAtom(noticesState)[0]?.answer(1);
  await done;
  expect(readAtom(noticesState)).toMatchObject([{ title: '본인 인증을 마치지 못했어요' }]);
});

test('a request that the server has refused is answered again when its notification is pressed again', async () => {
  const failure = { status: 500, ok: false, headers: new Headers(), text: async () => '{}' } as Response;
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(failure);
  for (const expected of [[], [{ requestId: 71, code: '654321' }]]) {
    resetAtom(noticesState);
    const done = receive({ requestId: 71, title: '654321' });
    readAtom(noticesState)[0]?.answer(1);
    await done;
    expect(sent).toEqual(expected);
  }
});

test('nothing is sent without a request, without a code, or for a friend', async () => {
  await receive({ otpCode: '123456' });
  await receive({ requestId: 0, otpCode: '123456' });
  await receive({ requestId: 51, message: '1234567' });
  await receive({ type: 'signup_verification', requestId: 52, otpCode: '123456' });
  expect([sent, readAtom(noticesState)]).toEqual([[], []]);
});

test('a push is read wherever the phone puts its data', () => {
  const data = { type: 'signup_verification', requestId: '7', token: 'signed' };
  expect(push(data, 'trigger')).toMatchObject(data);
  expect(push({ type: 'chat' })).toBeNull();
});

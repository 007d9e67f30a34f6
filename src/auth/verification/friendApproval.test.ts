import type { Decision } from '@/core/wire/rest/verification';
import {
  approveMessengerVerification,
  followVerification,
  rejectMessengerVerification,
  requestMessengerVerification,
} from './friendApproval';

type Answer = { status: number; body?: unknown } | 'never' | 'fails';
let answers: Answer[] = [];
const asked: string[] = [];
globalThis.fetch = (async (url: string, { signal }: { signal: AbortSignal }) => {
  asked.push(url.replace(/^.*messenger\//, ''));
  const answer = answers.shift() ?? { status: 200, body: { status: 'waiting' } };
  if (answer === 'fails') throw new TypeError('Failed to fetch');
  if (answer === 'never') return new Promise((_resolve, reject) => signal.addEventListener('abort', reject));
  return { status: answer.status, headers: new Headers(), text: async () => JSON.stringify(answer.body ?? {}) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.useFakeTimers();
  answers = [];
  asked.length = 0;
});
afterEach(() => jest.useRealTimers());

test('the status is asked again 3 seconds after each answer, until the friend has decided', async () => {
  const told: Decision[] = [];
  answers = [
    'never',
    { status: 500, body: { status: 'rejected' } },
    'fails',
    { status: 200, body: { status: 'approved' } },
    { status: 200, body: { status: 'approved', otpCode: 482913 } },
  ];
  followVerification({ requestId: '7/8', pollKey: 'a&b' }, (decision) => told.push(decision));
  await jest.advanceTimersByTimeAsync(9000);
  expect(asked).toEqual(['verificationStatus/7%2F8?pollKey=a%26b']);
  await jest.advanceTimersByTimeAsync(1000 + 3 * 3000);
  expect([asked.length, told]).toEqual([4, []]);
  await jest.advanceTimersByTimeAsync(30_000);
  expect([asked.length, told]).toEqual([5, [{ status: 'approved', otpCode: '482913' }]]);
});

test('whoever leaves hears nothing more, and without a key nothing is asked', async () => {
  const told = jest.fn();
  answers = [{ status: 200, body: { status: 'expired' } }];
  followVerification({ requestId: '7', pollKey: 'key' }, told)();
  followVerification({ requestId: '7', pollKey: '' }, told);
  await jest.advanceTimersByTimeAsync(30_000);
  expect([asked.length, told.mock.calls]).toEqual([1, []]);
});

const asking = { targetUserId: 1001, requesterName: '한새롬', requesterPhone: '01020000007', deviceUuid: 'phone' };
const received = { requestId: '7', signedToken: 'signed' };

test.each<[string, () => Promise<unknown>, Answer, unknown]>([
  [
    'a request',
    () => requestMessengerVerification(asking),
    { status: 200, body: { requestId: 7, pollKey: 'key' } },
    { requestId: '7', pollKey: 'key' },
  ],
  ['a request', () => requestMessengerVerification(asking), { status: 200, body: { requestId: 7 } }, '요청 실패 (200)'],
  ['a request', () => requestMessengerVerification(asking), 'fails', '네트워크 오류'],
  ['an approval', () => approveMessengerVerification(received), { status: 200, body: { success: true } }, ''],
  ['an approval', () => approveMessengerVerification(received), { status: 200 }, '승인 처리에 실패했습니다.'],
  [
    'an approval',
    () => approveMessengerVerification(received),
    { status: 410, body: { ok: true, message: '만료된 요청입니다.' } },
    '만료된 요청입니다.',
  ],
  ['a rejection', () => rejectMessengerVerification(received), { status: 200 }, ''],
  ['a rejection', () => rejectMessengerVerification(received), { status: 500 }, '거절 처리 중 오류'],
])('%s that is answered so says so', async (_what, send, answer, expected) => {
  answers = [answer];
  expect(await send()).toEqual(expected);
});

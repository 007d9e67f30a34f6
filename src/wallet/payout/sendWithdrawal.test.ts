import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { loadPayoutRecord } from './payoutRecord';
import { loadUnanswered, sendWithdrawal, settleWithdrawal } from './sendWithdrawal';

type Answer = [status: number, body?: unknown] | null;

/** What the server has paid out, and what it says; `null` where nothing comes back. */
let server: { balance: number; payouts: number[]; log: Answer | 'told'; pays: boolean; says: Answer };
let sent: number;

function answerTo(path: string): Answer {
  if (path === 'loadMyPoint') return [200, { myPoint: server.balance }];
  if (path === 'loadWithdrawLog') {
    return server.log === 'told' ? [200, { withdrawLog: server.payouts.map((point) => ({ point })) }] : server.log;
  }
  sent += 1;
  if (server.pays) {
    server.balance -= 200;
    server.payouts.push(200);
  }
  return server.says;
}

globalThis.fetch = (async (address: string) => {
  const answer = answerTo(address.slice(address.lastIndexOf('/') + 1));
  if (!answer) throw new TypeError('Failed to fetch');
  const [status, body = ''] = answer;
  return { status, headers: new Headers(), text: async () => (body === '' ? '' : JSON.stringify(body)) };
}) as unknown as typeof fetch;

const withdraw = async () => sendWithdrawal(200, await loadPayoutRecord(200));

/** Asks again after so many minutes what became of the one that is open. */
async function askAfter(minutes: number) {
  jest.setSystemTime(Date.now() + minutes * 60_000);
  const open = await loadUnanswered();
  return open && settleWithdrawal(open);
}

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask'] });
  entries.clear();
  writeAtom(idState, 1002);
  server = { balance: 1000, payouts: [300], log: 'told', pays: true, says: [200, {}] };
  sent = 0;
});
afterEach(() => jest.useRealTimers());

const TROUBLE = '일시적인 오류가 발생했습니다.';

test.each<[string, boolean, Answer, object]>([
  ['makes it and fails then', true, [500, { message: TROUBLE }], { made: true }],
  ['says no in its own words', false, [500, { message: TROUBLE }], { made: false, message: TROUBLE }],
  ['fails at it', false, [500, 'Not enough points'], { made: false, message: '잠시 후 다시 시도해주세요.' }],
])('a server that %s leaves nothing open', async (_, pays, says, outcome) => {
  Object.assign(server, { pays, says });
  expect([await withdraw(), await loadUnanswered()]).toEqual([outcome, null]);
});

test.each<[Answer]>([[[204]], [[400, {}]], [[404]], [[500]]])(
  'points are paid out where their log is answered by %j, and only once',
  async (log) => {
    Object.assign(server, { log, says: null });
    expect(await withdraw()).toEqual({ made: true });
    expect([server.balance, sent]).toEqual([800, 1]);
  },
);

test('what never can be found out ends after an hour, and is not sent again', async () => {
  Object.assign(server, { log: [404], pays: false, says: null });
  expect(await withdraw()).toEqual({ made: 'unknown' });
  server.balance += 40;
  expect(await askAfter(50)).toEqual({ made: 'unknown' });
  expect(await askAfter(11)).toEqual({ made: 'untold' });
  expect([await loadUnanswered(), sent]).toEqual([null, 1]);
});

test('what gets lost each time is sent again for an hour at most, and told as not made', async () => {
  Object.assign(server, { pays: false, says: [502] });
  expect(await withdraw()).toEqual({ made: 'unknown' });
  expect([await askAfter(0.5), sent]).toEqual([{ made: 'unknown' }, 1]);
  expect([await askAfter(30), sent]).toEqual([{ made: 'unknown' }, 2]);
  expect([await askAfter(31), sent]).toEqual([{ made: false, message: '잠시 후 다시 시도해주세요.' }, 2]);
  expect(await loadUnanswered()).toBeNull();
});

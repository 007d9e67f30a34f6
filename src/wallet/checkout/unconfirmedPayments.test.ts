import { idState } from '@/core/atoms/member';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { entries } from '@/platform/keyValue.memory';
import { confirmKeptPayments, confirmPayment, unconfirmedPaymentsState } from './unconfirmedPayments';

type Answer = [status: number, body?: unknown] | null;

const answers: Record<string, Answer> = {};
globalThis.fetch = (async (address: string) => {
  const answer = answers[address.slice(address.lastIndexOf('/') + 1)];
  if (!answer) throw new TypeError('Failed to fetch');
  const [status, body = {}] = answer;
  return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
}) as unknown as typeof fetch;

const PAYMENT = { impUid: 'imp_1', orderId: 'order', amount: 5000 };
const history = (status?: string): Answer => [
  200,
  { paymentHistory: [{ imp_uid: 'imp_0', status: 'paid' }, ...(status ? [{ imp_uid: 'imp_1', status }] : [])] },
];
const ALREADY: Answer = [409, { message: '이미 처리된 결제입니다.' }];

function serverSays(checkPayment: Answer, loadPaymentHistory: Answer): void {
  Object.assign(answers, { checkPayment, loadPaymentHistory });
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  entries.clear();
  resetAtom(unconfirmedPaymentsState);
  resetAtom(noticesState);
  writeAtom(idState, 1003);
});

test.each<[string, Answer, Answer, string]>([
  ['was credited before its answer got lost', ALREADY, history('paid'), 'paid'],
  ['was credited under another status', [201], history('paid'), 'paid'],
  ['was refused', [400], history(), 'refused'],
  ['was refused by a server without a history', [400], [404], 'refused'],
  ['was refused before the server failed', [500], history('cancelled'), 'refused'],
  ['may have been credited before', ALREADY, [500], 'unknown'],
  ['met a server in trouble', [503], [503], 'unknown'],
  ['met no server', null, history(), 'unknown'],
])('a payment that %s', async (_, check, told, end) => {
  serverSays(check, told);
  expect(await confirmPayment(PAYMENT)).toBe(end);
  expect(readAtom(unconfirmedPaymentsState)).toHaveLength(end === 'unknown' ? 1 : 0);
});

test('a server that never says yes or no keeps nobody from paying for long, and one that is away isn’t given up', async () => {
  serverSays([500], history());
  expect(await confirmPayment(PAYMENT)).toBe('unknown');
  const askOften = async () => {
    for (let round = 0; round < 30; round += 1) await confirmKeptPayments();
  };
  serverSays([503], [503]);
  await askOften();
  expect([readAtom(unconfirmedPaymentsState).length, readAtom(noticesState)]).toEqual([1, []]);
  serverSays([500], history());
  await askOften();
  expect(readAtom(unconfirmedPaymentsState)).toEqual([]);
  expect(readAtom(noticesState).map(({ title }) => title)).toEqual(['결제 결과를 확인하지 못했습니다']);
});

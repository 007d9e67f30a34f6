import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { findOrderEnd, leaveOpenedOrder, noteOpenedOrder } from './openedOrder';
import type { AdPackagePaymentRequest } from './paymentRequest';

/** The server's payment history; none while it is in trouble. */
let history: object[] | null;
globalThis.fetch = (async () => ({
  status: history ? 200 : 500,
  headers: new Headers(),
  text: async () => JSON.stringify({ paymentHistory: history }),
})) as unknown as typeof fetch;

const ORDER = { merchant_uid: 'order', amount: 50_000 } as AdPackagePaymentRequest;
const paid = (imp_uid: string, agoMs: number) => {
  const updatedAt = new Date(Date.now() - agoMs).toISOString();
  return { imp_uid, money: 50_000, status: 'paid', pay_method: '카드결제', updatedAt };
};
const EARLIER = paid('earlier', 60_000);

beforeEach(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  writeAtom(idState, 1003);
});

test.each([
  ['known', [EARLIER]],
  ['unknown', null],
])('a card that was charged is found where the earlier payments were %s', async (_case, atOpening) => {
  history = atOpening;
  await noteOpenedOrder(ORDER).catch(() => {});
  leaveOpenedOrder();
  history = [EARLIER];
  expect(await findOrderEnd()).toBeNull();
  history = [paid('new', -1000), EARLIER];
  expect(await findOrderEnd()).toEqual({ verdict: 'paid', amount: 50_000 });
  expect(await findOrderEnd()).toBeNull();
});

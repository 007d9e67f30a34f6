import { advertiserRewardStatusTickState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { perSession, whileOpen } from '@/core/http/session';
import { createLoader } from '@/core/loader';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { changeJson, loadJson } from '@/core/storage/keyValueStore';
import { listOf } from '@/core/storage/storedShapes';
import { messageOf } from '@/core/values/messageOf';
import { wonText } from '@/core/values/money';
import { readNumber, readText } from '@/core/values/read';
import { findOrderEnd } from './openedOrder';

/** A card payment that the gateway has taken. */
export interface TakenPayment {
  impUid: string;
  orderId: string;
  /** In won. */
  amount: number;
}

/** Those of which the server hasn't said yes or no. Nothing else is paid meanwhile. */
export const unconfirmedPaymentsState = atom<TakenPayment[]>({
  key: 'unconfirmedPaymentsState',
  lasts: 'session',
  default: [],
});

function readPayment(stored: unknown): TakenPayment | null {
  const [impUid, orderId, amount] = [
    readText(stored, 'impUid'),
    readText(stored, 'orderId'),
    readNumber(stored, 'amount'),
  ];
  return impUid && amount !== null ? { impUid, orderId, amount } : null;
}

const readPayments = (stored: unknown): TakenPayment[] => listOf(readPayment)(stored) ?? [];

export const paymentsEntry = (memberId?: MemberId) => ownKey('quillora:unconfirmed-payments', memberId);

/** Both the open app and the phone remember; a phone without room for it must not cost the member the payment. */
async function change(edit: (payments: TakenPayment[]) => TakenPayment[]): Promise<void> {
  writeAtom(unconfirmedPaymentsState, edit);
  await changeJson(paymentsEntry(), (stored) => edit(readPayments(stored))).catch((error) => {
    console.warn('[PACKAGE_FLOW] payment not kept', messageOf(error));
  });
}

const without = (payments: TakenPayment[], { impUid }: TakenPayment) =>
  payments.filter((other) => other.impUid !== impUid);

type Verdict = 'paid' | 'refused' | 'unknown';

async function askServer({ impUid, amount }: TakenPayment): Promise<Verdict> {
  const body = { impUid, myId: readAtom(idState), balance: amount, payMethod: 'card' };
  const { is } = await callServer('checkPayment', body, { timeoutMs: 12_000 });
  return is === 'done' ? 'paid' : is;
}

/** The payments whose answer somebody is waiting for. */
const awaited = perSession(() => new Set<string>());

/** Asks until the server has said yes or no: the same payment may be confirmed any number of times. */
export async function confirmPayment(payment: TakenPayment): Promise<Verdict> {
  const { impUid } = payment;
  const own = awaited();
  own.add(impUid);
  // The next member would be credited with what this one has paid.
  await whileOpen(change((payments) => [...without(payments, payment), payment]));
  const verdict = await askServer(payment);
  if (verdict !== 'unknown') await whileOpen(change((payments) => without(payments, payment)));
  own.delete(impUid);
  return verdict;
}

export const tellRefusedPayment = () =>
  tell(
    '결제 실패',
    '결제가 승인되지 않아 충전하지 못했습니다. 카드 결제가 취소되지 않았다면 고객센터로 문의해 주세요.',
  );

/** All that wait for the server's word, also those from before a restart and from other tabs of the browser. */
export async function findUnconfirmed(): Promise<TakenPayment[]> {
  const memberId = readAtom(idState);
  const stored = readPayments(await loadJson(paymentsEntry(memberId)).catch(() => null));
  if (readAtom(idState) !== memberId) return [];
  writeAtom(unconfirmedPaymentsState, (known) => [...stored.reduce(without, known), ...stored]);
  return readAtom(unconfirmedPaymentsState);
}

function tellEnd(verdict: Verdict, amount: number): void {
  if (verdict === 'refused') void tellRefusedPayment();
  if (verdict !== 'paid') return;
  writeAtom(advertiserRewardStatusTickState, (tick) => tick + 1);
  void tell('결제가 확인되었습니다', `${wonText(amount)} 충전이 완료되었습니다.`);
}

async function confirmAll(): Promise<void> {
  for (const payment of await whileOpen(findUnconfirmed())) {
    // The page that has just taken it tells its end, also if that has come meanwhile.
    const isSettled = !readAtom(unconfirmedPaymentsState).some(({ impUid }) => impUid === payment.impUid);
    if (isSettled || awaited().has(payment.impUid)) continue;
    tellEnd(await confirmPayment(payment), payment.amount);
  }
  const order = await findOrderEnd().catch(() => null);
  if (order) tellEnd(order.verdict, order.amount);
}

const rounds = createLoader(() => {});

/** Takes up again what was left without an answer, and tells the member how it ended. */
export const confirmKeptPayments = (): Promise<void> => rounds.load('', confirmAll);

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
import { findEnd } from './paymentHistory';

/** A card payment that the gateway has taken. */
export interface TakenPayment {
  impUid: string;
  orderId: string;
  /** In won. */
  amount: number;
  /** How many times the server has answered without settling it. */
  unsettled?: number;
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
  const unsettled = readNumber(stored, 'unsettled') ?? 0;
  return impUid && amount !== null ? { impUid, orderId, amount, unsettled } : null;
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

/** How a payment ended. "untold": the server doesn't come to a yes or a no, and the member may pay again. */
type End = 'paid' | 'refused' | 'untold';

/** A server that is well and still says neither after so many answers won't. */
const MOST_UNSETTLED = 20;

async function askServer(payment: TakenPayment): Promise<End | 'unknown'> {
  const { impUid, amount } = payment;
  const body = { impUid, myId: readAtom(idState), balance: amount, payMethod: 'card' };
  const reply = await callServer('checkPayment', body, { timeoutMs: 12_000 });
  if (reply.is === 'done') return 'paid';
  // An earlier try may have been credited, and its answer lost.
  const end = await findEnd(impUid);
  if (end === 'paid' || end === 'refused') return end;
  const isWell = end === null;
  if (reply.is === 'refused' && isWell) return 'refused';
  if (reply.is === 'unknown' && (reply.lost || !isWell)) return 'unknown';
  const unsettled = (payment.unsettled ?? 0) + 1;
  if (unsettled >= MOST_UNSETTLED) return 'untold';
  const noted = { ...payment, unsettled };
  await whileOpen(change((payments) => payments.map((other) => (other.impUid === impUid ? noted : other))));
  return 'unknown';
}

/** The payments whose answer somebody is waiting for. */
const awaited = perSession(() => new Set<string>());

/** Asks until the server has said yes or no: the same payment may be confirmed any number of times. */
export async function confirmPayment(payment: TakenPayment): Promise<End | 'unknown'> {
  const { impUid } = payment;
  const own = awaited();
  own.add(impUid);
  // The next member would be credited with what this one has paid.
  await whileOpen(change((payments) => [...without(payments, payment), payment]));
  const end = await askServer(payment);
  if (end !== 'unknown') await whileOpen(change((payments) => without(payments, payment)));
  own.delete(impUid);
  return end;
}

export const tellUnpaid = (end: 'refused' | 'untold') =>
  end === 'refused'
    ? tell(
        '결제 실패',
        '결제가 승인되지 않아 충전하지 못했습니다. 카드 결제가 취소되지 않았다면 고객센터로 문의해 주세요.',
      )
    : tell(
        '결제 결과를 확인하지 못했습니다',
        '카드 결제가 되었는데 충전되지 않았다면 다시 결제하기 전에 고객센터로 문의해 주세요.',
      );

/** All that wait for the server's word, also those from before a restart and from other tabs of the browser. */
export async function findUnconfirmed(): Promise<TakenPayment[]> {
  const memberId = readAtom(idState);
  const stored = readPayments(await loadJson(paymentsEntry(memberId)).catch(() => null));
  if (readAtom(idState) !== memberId) return [];
  writeAtom(unconfirmedPaymentsState, (known) => [...stored.reduce(without, known), ...stored]);
  return readAtom(unconfirmedPaymentsState);
}

function tellEnd(end: End | 'unknown', amount: number): void {
  if (end === 'unknown') return;
  if (end !== 'paid') return void tellUnpaid(end);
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

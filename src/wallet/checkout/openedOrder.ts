import { perSession, whileOpen } from '@/core/http/session';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { toValidDate } from '@/core/values/dates';
import { isRow, readList, readNumber, readText, textOf } from '@/core/values/read';
import { endOf, idOf, loadPayments } from './paymentHistory';
import type { AdPackagePaymentRequest } from './paymentRequest';

/** A bank's app may still take the payment after this one was closed, but no longer than this. */
const OPEN_MS = 10 * 60_000;

/** The order whose gateway page stands on the screen: that page tells its end. */
const onScreen = perSession(() => ({ orderId: '' }));

const openedEntry = () => ownKey('quillora:opened-order');

/**
 * Writes down what is about to be paid, and what was paid before once that is known: the app may be closed when the card
 * has been charged, and before the gateway's page has said so.
 */
export async function noteOpenedOrder({ merchant_uid: orderId, amount }: AdPackagePaymentRequest): Promise<void> {
  const shown = onScreen();
  shown.orderId = orderId;
  const order = { amount, openedAt: Date.now() };
  await whileOpen(saveJson(openedEntry(), order));
  const known = (await whileOpen(loadPayments())).map(idOf);
  if (shown.orderId === orderId) await saveJson(openedEntry(), { ...order, known });
}

/** The page is gone without a word of how it ended. */
export function leaveOpenedOrder(): void {
  onScreen().orderId = '';
}

export async function forgetOpenedOrder(): Promise<void> {
  leaveOpenedOrder();
  await removeItem(openedEntry());
}

/** What became of the order whose page went without a word, once the server's history shows it. */
export async function findOrderEnd(): Promise<{ verdict: 'paid' | 'refused'; amount: number } | null> {
  const order = await whileOpen(loadJson(openedEntry()));
  const amount = readNumber(order, 'amount');
  if (amount === null || onScreen().orderId) return null;
  const openedAt = readNumber(order, 'openedAt') ?? 0;
  const known = isRow(order) && order.known ? readList(order, 'known').map(textOf) : null;
  const isNew = (payment: unknown) =>
    known ? !known.includes(idOf(payment)) : Number(toValidDate(readText(payment, 'updatedAt'))) > openedAt;
  const isOurs = (payment: unknown) => readNumber(payment, 'money') === amount && isNew(payment);
  const verdict = endOf((await whileOpen(loadPayments())).find(isOurs));
  if (verdict || Date.now() - openedAt > OPEN_MS) await removeItem(openedEntry());
  return verdict && { verdict, amount };
}

import { callServer } from '@/core/http/callServer';
import { readText } from '@/core/values/read';
import type { PaymentHistoryRow } from '@/core/wire/rest/advertising';

const askHistory = () => callServer('loadPaymentHistory', {}, { timeoutMs: 8000 });

export const idOf = (payment: unknown) => readText(payment, 'imp_uid');

/** How a payment has ended; null as long as it hasn't. */
export function endOf(payment: unknown): 'paid' | 'refused' | null {
  const status = readText(payment, 'status');
  if (status === 'paid') return status;
  return /^(cancell?ed|failed)$/.test(status) ? 'refused' : null;
}

/** Fails where the server doesn't tell them. */
export async function loadPayments(): Promise<PaymentHistoryRow[]> {
  const reply = await askHistory();
  if (reply.is !== 'done') throw new Error('loadPaymentHistory unknown');
  return reply.said;
}

/** The same for one payment; "untold" where the server is in trouble. */
export async function findEnd(impUid: string): Promise<ReturnType<typeof endOf> | 'untold'> {
  const reply = await askHistory();
  if (reply.is === 'unknown') return 'untold';
  return reply.is === 'done' ? endOf(reply.said.find((payment) => idOf(payment) === impUid)) : null;
}

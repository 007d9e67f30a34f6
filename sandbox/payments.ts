import type { DatabaseSync } from 'node:sqlite';
import type { PaymentHistoryRow } from '../src/core/wire/rest/advertising.ts';

interface Payment extends Omit<PaymentHistoryRow, 'updatedAt'> {
  mb_id: number;
  at: number;
}

const DAY_MS = 86_400_000;

export function seedPayments(db: DatabaseSync): void {
  db.exec(`CREATE TABLE payment (imp_uid TEXT PRIMARY KEY, mb_id INTEGER, status TEXT, money INTEGER, pay_method TEXT,
    at INTEGER)`);
  const now = Date.now();
  const seeded = [
    ['imp_demo_3', 'paid', 50_000, '카드결제', 3],
    ['imp_demo_2', 'cancelled', 10_000, '카드결제', 21],
    ['imp_demo_1', 'paid', 10_000, '카드결제', 21],
  ] as const;
  for (const [imp_uid, status, money, pay_method, daysAgo] of seeded) {
    savePayment(db, { imp_uid, mb_id: 1003, status, money, pay_method, at: now - daysAgo * DAY_MS });
  }
}

/** Takes up a payment, or what has become of it. */
export function savePayment(db: DatabaseSync, { imp_uid, mb_id, status, money, pay_method, at }: Payment): void {
  db.prepare('INSERT OR REPLACE INTO payment VALUES (?, ?, ?, ?, ?, ?)').run(
    imp_uid,
    mb_id,
    status,
    money,
    pay_method,
    at,
  );
}

/** The last change first. */
export const paymentsOf = (db: DatabaseSync, memberId: number): PaymentHistoryRow[] =>
  db
    .prepare('SELECT * FROM payment WHERE mb_id = ? ORDER BY at DESC, imp_uid DESC')
    .all(memberId)
    .map(({ at, status, money, pay_method, imp_uid }) => ({
      updatedAt: new Date(Number(at)).toISOString(),
      status: String(status),
      money: Number(money),
      pay_method: String(pay_method),
      imp_uid: String(imp_uid),
    }));

import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { guaranteedParticipations, STARTER_PACKAGE } from '../../src/core/constants/adPackages.ts';
import type { PaymentHistoryRow } from '../../src/core/wire/rest/advertising.ts';
import { BUSINESSES } from '../town/businesses.ts';

interface Payment extends Omit<PaymentHistoryRow, 'updatedAt'> {
  mb_id: number;
  at: number;
}

const DAY_MS = 86_400_000;

/** What the owner of each demonstration shop has paid, the last one first. */
const SEEDED = [
  { status: 'paid', money: 50_000, daysAgo: 3 },
  { status: 'cancelled', money: 5000, daysAgo: 21 },
  { status: 'paid', money: 5000, daysAgo: 21 },
] as const;

/** The rewards that this has brought them. */
export const SEEDED_REWARDS = SEEDED.filter(({ status }) => status === 'paid')
  .map(({ money }) => guaranteedParticipations(money))
  .reduce((total, count) => total + count);

export function seedPayments(db: DatabaseSync): void {
  db.exec(`CREATE TABLE payment (imp_uid TEXT PRIMARY KEY, mb_id INTEGER, status TEXT, money INTEGER, pay_method TEXT,
    at INTEGER)`);
  const now = Date.now();
  for (const { ownerId } of Object.values(BUSINESSES)) {
    for (const [place, { status, money, daysAgo }] of SEEDED.entries()) {
      const imp_uid = `imp_demo_${ownerId}_${SEEDED.length - place}`;
      savePayment(db, { imp_uid, mb_id: ownerId, status, money, pay_method: '카드결제', at: now - daysAgo * DAY_MS });
    }
  }
}

/** Takes up a payment, or what has become of it. */
function savePayment(db: DatabaseSync, { imp_uid, mb_id, status, money, pay_method, at }: Payment): void {
  db.prepare('INSERT OR REPLACE INTO payment VALUES (?, ?, ?, ?, ?, ?)').run(
    imp_uid,
    mb_id,
    status,
    money,
    pay_method,
    at,
  );
}

/** Charged by the payment gateway, and neither confirmed nor refused by the service yet. */
const TAKEN = 'taken';
const WAITING = 'ready';

const METHODS = { card: '카드결제', vbank: '가상계좌' };

/** What the gateway does when a buyer pays, or asks for an account to pay into. */
export function takePayment(db: DatabaseSync, mb_id: number, money: number, method: keyof typeof METHODS): string {
  const imp_uid = `imp_${randomUUID().replaceAll('-', '').slice(0, 12)}`;
  const status = method === 'card' ? TAKEN : WAITING;
  savePayment(db, { imp_uid, mb_id, status, money, pay_method: METHODS[method], at: Date.now() });
  return imp_uid;
}

/** Nobody learns anything of another member's payment. */
export const paymentOf = (db: DatabaseSync, memberId: number, impUid: string) =>
  db.prepare('SELECT * FROM payment WHERE imp_uid = ? AND mb_id = ?').get(impUid, memberId) as Payment | undefined;

export const isTaken = ({ status }: Payment) => status === TAKEN;
export const isWaiting = ({ status }: Payment) => status === WAITING;

/** Gives an advertiser what the package brings; false for a member who is none. */
const credit = (db: DatabaseSync, { mb_id, money }: Payment): boolean =>
  db
    .prepare('UPDATE advertiser SET total_reward = total_reward + ? WHERE mb_id = ?')
    .run(guaranteedParticipations(money), mb_id).changes === 1;

/** Whether the advertiser has bought the starter package as often as anybody may. */
function isOneTooMany(db: DatabaseSync, { mb_id, money }: Payment): boolean {
  const { price, mostPurchases } = STARTER_PACKAGE;
  const bought = db.prepare("SELECT 1 FROM payment WHERE mb_id = ? AND money = ? AND status = 'paid'");
  return money === price && bought.all(mb_id, money).length >= mostPurchases;
}

/** Ends a payment: its package is the advertiser's now, or it came to nothing. */
export function endPayment(db: DatabaseSync, payment: Payment, mayBuy = true): boolean {
  const isBought = mayBuy && !isOneTooMany(db, payment) && credit(db, payment);
  savePayment(db, { ...payment, status: isBought ? 'paid' : 'cancelled', at: Date.now() });
  return isBought;
}

/** As long as somebody takes to open their bank's app. */
const DEPOSIT_MS = 30_000;

/**
 * Ends what was paid. Nobody can pay into an account that doesn't exist, so that money comes by itself; and a card was
 * charged whether or not the app has come back to say so.
 */
export function settlePayments(db: DatabaseSync): void {
  const due = db
    .prepare('SELECT * FROM payment WHERE status = ? OR (status = ? AND at <= ?) ORDER BY at')
    .all(TAKEN, WAITING, Date.now() - DEPOSIT_MS);
  for (const payment of due) endPayment(db, payment as unknown as Payment);
}

/** What an advertiser has paid, and how often this price. */
export function purchasesOf(db: DatabaseSync, memberId: number, price: number): { total: number; ofPrice: number } {
  const paid = paymentsOf(db, memberId).filter(({ status }) => status === 'paid');
  return {
    total: paid.reduce((total, { money }) => total + money, 0),
    ofPrice: paid.filter(({ money }) => money === price).length,
  };
}

/** The last change first. */
export function paymentsOf(db: DatabaseSync, memberId: number): PaymentHistoryRow[] {
  settlePayments(db);
  return db
    .prepare('SELECT * FROM payment WHERE mb_id = ? ORDER BY at DESC, imp_uid DESC')
    .all(memberId)
    .map(({ at, status, money, pay_method, imp_uid }) => ({
      updatedAt: new Date(Number(at)).toISOString(),
      status: String(status),
      money: Number(money),
      pay_method: String(pay_method),
      imp_uid: String(imp_uid),
    }));
}

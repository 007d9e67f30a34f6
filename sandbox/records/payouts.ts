import type { DatabaseSync } from 'node:sqlite';
import type { PointLogRow, WithdrawLogRow } from '../../src/core/wire/rest/points.ts';
import { REWARD } from './events.ts';
import { addPoints, maskAccount } from './members.ts';

const DAY_MS = 86_400_000;

/** How long a transfer takes. Members are told of days; nobody tries this out for so long. */
const TRANSFER_MS = 60_000;

/** What the friend did before anybody looked: earned, and had it paid out. */
export function seedPayouts(db: DatabaseSync): void {
  db.exec(`
    CREATE TABLE withdrawal (
      id INTEGER PRIMARY KEY, mb_id INTEGER, request_id TEXT, bank TEXT, number TEXT, point INTEGER, at INTEGER,
      UNIQUE (mb_id, request_id)
    );
  `);
  db.prepare('UPDATE member SET mb_acct_bank = ?, mb_acct_num = ? WHERE mb_id = 1002').run(
    '국민은행',
    '123-45-6789-012',
  );
  db.prepare('UPDATE ledger SET at = ? WHERE mb_id = 1002').run(Date.now() - 30 * DAY_MS);
  const earn = db.prepare('INSERT INTO ledger (mb_id, amount, reason, reference, at) VALUES (1002, ?, ?, ?, ?)');
  earn.run(600, '동네 설문 참여', 'survey', Date.now() - 20 * DAY_MS);
  earn.run(400, '친구 초대', 'invitation', Date.now() - 12 * DAY_MS);
  withdraw(db, 1002, 'seeded', 1000, Date.now() - 9 * DAY_MS);
}

/** How much a request has taken; undefined for one that is new. */
export const withdrawnBy = (db: DatabaseSync, memberId: number, requestId: string) =>
  db.prepare('SELECT point FROM withdrawal WHERE mb_id = ? AND request_id = ?').get(memberId, requestId)?.point;

/** Takes the points and notes the transfer, a request only once. */
export function withdraw(db: DatabaseSync, memberId: number, requestId: string, point: number, at = Date.now()): void {
  if (!addPoints(db, memberId, -point, '출금', requestId)) return;
  db.prepare(
    `INSERT INTO withdrawal (mb_id, request_id, bank, number, point, at)
     SELECT mb_id, ?, mb_acct_bank, mb_acct_num, ?, ? FROM member WHERE mb_id = ?`,
  ).run(requestId, point, at, memberId);
}

/** The latest first. */
export const withdrawalsOf = (db: DatabaseSync, memberId: number): WithdrawLogRow[] =>
  db
    .prepare('SELECT * FROM withdrawal WHERE mb_id = ? ORDER BY at DESC, id DESC')
    .all(memberId)
    .map(({ id, bank, number, point, at }) => {
      const time = new Date(Number(at)).toISOString();
      return {
        id: Number(id),
        datetime: time,
        reg_dt: time,
        acct_bank: String(bank),
        acct_number: maskAccount(String(number)),
        point: Number(point),
        wd_point: Number(point),
        state: Number(at) < Date.now() - TRANSFER_MS ? 'ok' : 'new',
      };
    });

/** All that the member was paid, the latest first. */
export const creditsOf = (db: DatabaseSync, memberId: number): PointLogRow[] =>
  db
    .prepare(
      `SELECT l.*, json_extract(e.record, '$.title') AS title FROM ledger l
       LEFT JOIN event e ON l.reason = ? AND e.rm_id = l.reference
       WHERE l.mb_id = ? AND l.amount > 0 ORDER BY l.at DESC, l.id DESC`,
    )
    .all(REWARD, memberId)
    .map(({ id, at, amount, reason, reference, title }) => {
      const time = new Date(Number(at)).toISOString();
      return {
        id: Number(id),
        rdatetime: time,
        reg_dt: time,
        ad_gb: /^gift-(CPS|CPR)-/.exec(String(reference))?.[1],
        ...(title ? { rm: { title: String(title) } } : { ad_title: String(reason) }),
        u_point: Number(amount),
      };
    });

/** When members were rewarded for an advertiser's events. */
export const usesOf = (db: DatabaseSync, ownerId: number): string[] =>
  db
    .prepare(
      `SELECT l.at FROM ledger l JOIN event e ON e.rm_id = l.reference
       WHERE l.reason = ? AND l.amount > 0 AND e.owner_id = ? ORDER BY l.at DESC, l.id DESC`,
    )
    .all(REWARD, ownerId)
    .map(({ at }) => new Date(Number(at)).toISOString());

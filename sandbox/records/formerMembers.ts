import { createHash } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { SandboxMember } from '../server/family.ts';

/** The number itself goes with its member. */
const markOf = (phone: string) => createHash('sha256').update(phone).digest('hex');

export const createFormerMembers = (db: DatabaseSync) =>
  db.exec('CREATE TABLE former_member (phone_mark TEXT, former_id INTEGER)');

export const noteFormerMember = (db: DatabaseSync, { mb_id, mb_phonenumber }: SandboxMember) =>
  db.prepare('INSERT INTO former_member VALUES (?, ?)').run(markOf(mb_phonenumber), mb_id);

/**
 * A member who left and signs up again has lost their points, and isn't paid a second time for what they did before.
 */
export const recallPayments = (db: DatabaseSync, memberId: number, phone: string) =>
  db
    .prepare(
      `INSERT OR IGNORE INTO ledger (mb_id, amount, reason, reference, at)
       SELECT ?, 0, reason, reference, at FROM ledger JOIN former_member ON former_id = mb_id
       WHERE phone_mark = ? AND amount >= 0`,
    )
    .run(memberId, markOf(phone));

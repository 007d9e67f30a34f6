import type { DatabaseSync } from 'node:sqlite';
import { isSealed } from './sealedPasswords.ts';

/** After so many wrong passwords the next one has to wait. */
const MOST_FAILS = 5;
/** What the login tells its members. */
export const PAUSE_S = 300;

export const seedPasswordTries = (db: DatabaseSync) =>
  db.exec('CREATE TABLE refused_password (mb_id INTEGER, at INTEGER)');

/** The login and the payout account have the same password: who guesses at one has to wait at both. */
export function tryPassword(
  db: DatabaseSync,
  memberId: number,
  password: string,
  tried: unknown,
): 'right' | 'wrong' | 'paused' {
  const refused = db.prepare('SELECT COUNT(*) AS times FROM refused_password WHERE mb_id = ? AND at > ?');
  if (Number(refused.get(memberId, Date.now() - PAUSE_S * 1000)?.times) >= MOST_FAILS) return 'paused';
  if (isSealed(tried, password)) return 'right';
  db.prepare('INSERT INTO refused_password VALUES (?, ?)').run(memberId, Date.now());
  return 'wrong';
}

import type { DatabaseSync } from 'node:sqlite';

export function seedPushes(db: DatabaseSync): void {
  db.exec(`
    CREATE TABLE push (id INTEGER PRIMARY KEY, mb_id INTEGER, data TEXT);
    CREATE TABLE push_token (mb_id INTEGER PRIMARY KEY, token TEXT);
  `);
}

/** A phone has one address, whoever is logged in there: its former member's pushes are none of the next one's business. */
export function savePushToken(db: DatabaseSync, memberId: number, token: string): void {
  db.prepare('DELETE FROM push_token WHERE token = ?').run(token);
  db.prepare('INSERT OR REPLACE INTO push_token VALUES (?, ?)').run(memberId, token);
}

export const forgetPushToken = (db: DatabaseSync, memberId: number) =>
  db.prepare('DELETE FROM push_token WHERE mb_id = ?').run(memberId);

/** No push service reaches a browser: what would go out to a member's phone is kept here, for the tests to deliver. */
export function sendPush(db: DatabaseSync, memberId: number, data: Record<string, unknown>): void {
  db.prepare('INSERT INTO push (mb_id, data) VALUES (?, ?)').run(memberId, JSON.stringify(data));
}

export function pushesOf(db: DatabaseSync, memberId: number): Record<string, unknown>[] {
  const rows = db.prepare('SELECT data FROM push WHERE mb_id = ? ORDER BY id').all(memberId);
  return rows.map((row) => JSON.parse(String(row.data)));
}

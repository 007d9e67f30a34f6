import type { DatabaseSync } from 'node:sqlite';

export function seedPushes(db: DatabaseSync): void {
  db.exec('CREATE TABLE push (id INTEGER PRIMARY KEY, mb_id INTEGER, data TEXT)');
}

/** No push service reaches a browser: what would go out to a member's phone is kept here, for the tests to deliver. */
export function sendPush(db: DatabaseSync, memberId: number, data: Record<string, unknown>): void {
  db.prepare('INSERT INTO push (mb_id, data) VALUES (?, ?)').run(memberId, JSON.stringify(data));
}

export function pushesOf(db: DatabaseSync, memberId: number): Record<string, unknown>[] {
  const rows = db.prepare('SELECT data FROM push WHERE mb_id = ? ORDER BY id').all(memberId);
  return rows.map((row) => JSON.parse(String(row.data)));
}

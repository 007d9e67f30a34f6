import type { DatabaseSync } from 'node:sqlite';
import type { EventId } from '../../src/core/records/event.ts';

/** Who was at a shop when it had nothing to pay them with. Their phones send the visit again until it is paid. */
export const createWaitingVisits = (db: DatabaseSync) =>
  db.exec('CREATE TABLE waiting_visit (mb_id INTEGER, rm_id INTEGER, PRIMARY KEY (mb_id, rm_id))');

export const noteWaitingVisit = (db: DatabaseSync, memberId: number, rmId: EventId) =>
  db.prepare('INSERT OR IGNORE INTO waiting_visit VALUES (?, ?)').run(memberId, rmId);

export const hasWaitingVisit = (db: DatabaseSync, memberId: number, rmId: EventId): boolean =>
  db.prepare('SELECT 1 FROM waiting_visit WHERE mb_id = ? AND rm_id = ?').get(memberId, rmId) !== undefined;

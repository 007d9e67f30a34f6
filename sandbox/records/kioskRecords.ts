/*
 * Keeps merchants' order boards as rows that are only ever added: a board goes in as JSON and
 * comes out parsed. Keeping one ends by reading its owner's list, so both ways give the same
 * shape. The table has to be created first.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { SCKioskRecord } from '../../src/core/wire/rest/kioskHistory.ts';

export interface KeptRecord extends SCKioskRecord {
  ownerId: number;
  /** Of the correction that it was kept for; empty for any other record. */
  requestId: string;
}

type Kept = Pick<KeptRecord, 'ownerId' | 'status' | 'kiosk'> & Partial<Pick<KeptRecord, 'createdAt' | 'requestId'>>;

/** All that merchants have made of their order boards. Nothing here is ever changed. */
export const createKioskRecords = (db: DatabaseSync) =>
  db.exec(`
    CREATE TABLE kiosk_record (
      version INTEGER PRIMARY KEY AUTOINCREMENT, draft_id TEXT UNIQUE, mb_id INTEGER, status TEXT, created_at TEXT,
      kiosk TEXT, request_id TEXT
    );
  `);

/**
 * A record given an earlier createdAt still becomes its owner's newest, since the order goes by
 * version.
 */
export function keepKioskRecord(
  db: DatabaseSync,
  { ownerId, status, kiosk, createdAt, requestId = '' }: Kept,
): KeptRecord {
  const draftId = `kiosk-draft-${randomUUID()}`;
  // Without version here, SQLite counts it up across all owners: one may hold 1 and 4. The values
  // below follow this order.
  const columns = 'draft_id, mb_id, status, created_at, kiosk, request_id';
  db.prepare(`INSERT INTO kiosk_record (${columns}) VALUES (?, ?, ?, ?, ?, ?)`).run(
    ...([draftId, ownerId, status, createdAt ?? new Date().toISOString(), JSON.stringify(kiosk), requestId] as const),
  );
  // The row just added has the highest version, so it comes first.
  return kioskRecordsOf(db, ownerId)[0] as KeptRecord;
}

/** The newest first. */
export const kioskRecordsOf = (db: DatabaseSync, ownerId: number | undefined): KeptRecord[] =>
  db
    .prepare('SELECT * FROM kiosk_record WHERE mb_id = ? ORDER BY version DESC')
    .all(ownerId ?? 0)
    .map(({ version, draft_id, mb_id, status, created_at, kiosk, request_id }) => ({
      ...{ draftId: String(draft_id), ownerId: Number(mb_id), version: Number(version) },
      ...{ status: String(status), createdAt: String(created_at), kiosk: JSON.parse(String(kiosk)) },
      requestId: String(request_id),
    }));

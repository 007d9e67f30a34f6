import type { DatabaseSync } from 'node:sqlite';

/** An item of a kiosk, as its owner approved it, with whatever else they have written of it. */
export type ApprovedItem = {
  id: string;
  menuId: string;
  name: string;
  price: number;
  unitPrice: number;
  /** Null until it has a photo. */
  imageUri: string | null;
  description: string;
  storeEnabled?: boolean;
  pickupEnabled?: boolean;
  isRepresentative?: boolean;
};

/** The menu that the member has approved; null while there is none. */
export function approvedMenu(db: DatabaseSync, memberId: number | undefined): ApprovedItem[] | null {
  const kept = db.prepare('SELECT items FROM kiosk WHERE mb_id = ?').get(memberId ?? 0);
  return kept ? JSON.parse(String(kept.items)) : null;
}

export const keepMenu = (db: DatabaseSync, memberId: number, items: readonly ApprovedItem[]) =>
  db.prepare('INSERT OR REPLACE INTO kiosk (mb_id, items) VALUES (?, ?)').run(memberId, JSON.stringify(items));

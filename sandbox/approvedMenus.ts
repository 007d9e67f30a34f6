import type { DatabaseSync } from 'node:sqlite';

/** An item of a kiosk, as its owner approved it, with whatever else they have written of it. */
export interface ApprovedItem {
  id: string;
  menuId: string;
  name: string;
  price: number;
  unitPrice: number;
  imageUri: string;
  description: string;
  storeEnabled: boolean;
  pickupEnabled: boolean;
  isRepresentative?: boolean;
}

/** The menu that the member has approved; null while there is none. */
export function approvedMenu(db: DatabaseSync, memberId: number | undefined): ApprovedItem[] | null {
  const kept = db.prepare('SELECT items FROM kiosk WHERE mb_id = ?').get(memberId ?? 0);
  return kept ? JSON.parse(String(kept.items)) : null;
}

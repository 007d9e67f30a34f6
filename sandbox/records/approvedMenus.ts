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

interface KeptItem extends ApprovedItem {
  /** Its owner has taken it off the menu since. */
  isHidden?: true;
}

function keptItems(db: DatabaseSync, memberId: number | undefined): KeptItem[] | null {
  const kept = db.prepare('SELECT items FROM kiosk WHERE mb_id = ?').get(memberId ?? 0);
  return kept ? JSON.parse(String(kept.items)) : null;
}

/** The menu that the member has approved; null while there is none. */
export const approvedMenu = (db: DatabaseSync, memberId: number | undefined): ApprovedItem[] | null =>
  keptItems(db, memberId)?.filter(({ isHidden }) => !isHidden) ?? null;

/** What the member sold before and has taken off the menu. */
export const hiddenItems = (db: DatabaseSync, memberId: number | undefined): ApprovedItem[] =>
  keptItems(db, memberId)?.filter(({ isHidden }) => isHidden) ?? [];

export function keepMenu(db: DatabaseSync, memberId: number, items: readonly ApprovedItem[]) {
  const ids = new Set(items.map(({ id }) => id));
  const hidden = (keptItems(db, memberId) ?? []).filter(({ id }) => !ids.has(id));
  const all: KeptItem[] = [...items, ...hidden.map((item) => ({ ...item, isHidden: true as const }))];
  db.prepare('INSERT OR REPLACE INTO kiosk (mb_id, items) VALUES (?, ?)').run(memberId, JSON.stringify(all));
}

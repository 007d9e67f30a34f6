import type { DatabaseSync } from 'node:sqlite';
import { GIFTS } from '../town/gifts.ts';
import { addPoints } from './members.ts';

/** "CPS" for having sent a gift, "CPR" for having got it. */
export type GiftSide = 'CPS' | 'CPR';

const GIFT_POINTS = 5;

export function seedGifts(db: DatabaseSync): void {
  db.exec(`CREATE TABLE gift_reward (mb_id INTEGER, ad_mirvo TEXT, side TEXT, is_paid INTEGER DEFAULT 0,
    PRIMARY KEY (mb_id, ad_mirvo, side))`);
}

/** A gift went through the chat and reached somebody: from now on both sides can collect its points, once. */
export function noteGift(db: DatabaseSync, gift: string, senderId: number, receiverIds: number[]): void {
  if (receiverIds.length === 0 || !GIFTS.some(({ id }) => id === gift)) return;
  const note = db.prepare('INSERT OR IGNORE INTO gift_reward (mb_id, ad_mirvo, side) VALUES (?, ?, ?)');
  note.run(senderId, gift, 'CPS');
  for (const id of receiverIds) note.run(id, gift, 'CPR');
}

export const isGiftOpen = (db: DatabaseSync, memberId: number, gift: string): boolean =>
  Boolean(db.prepare('SELECT 1 FROM gift_reward WHERE mb_id = ? AND ad_mirvo = ? AND is_paid = 0').get(memberId, gift));

export function payGift(db: DatabaseSync, memberId: number, gift: string, side: GiftSide): boolean {
  const pay = 'UPDATE gift_reward SET is_paid = 1 WHERE mb_id = ? AND ad_mirvo = ? AND side = ? AND is_paid = 0';
  const isPaid = db.prepare(pay).run(memberId, gift, side).changes === 1;
  if (isPaid) addPoints(db, memberId, GIFT_POINTS, '선물 이모티콘', `gift-${side}-${gift}`);
  return isPaid;
}

import type { DatabaseSync } from 'node:sqlite';
import type { KioskSourceDraft, OrderboardWorkflowDraft } from '../../src/core/wire/rest/kioskSource.ts';
import { type Business, menusOf, shopOf } from '../town/businesses.ts';
import { FIRM_BOARD, firmBoard } from '../town/computerFirm.ts';
import { advertiserOf } from './advertisers.ts';

/** The order board that a shop has reviewed. Its number is its owner's: each has one. */
const shopBoard = (shop: Business): KioskSourceDraft => ({
  draftId: shop.ownerId,
  ownerId: shop.ownerId,
  version: 1,
  menus: menusOf(shop).map((menu) => ({ ...menu, description: `${shop.name}의 ${menu.name}입니다.` })),
  representativeMenuId: 'menu-1',
  menuReviewConfirmed: true,
  representativeConfirmed: true,
  readbackVerified: true,
  reviewStep: 5,
  sourceDomain: '',
});

export const createBoards = (db: DatabaseSync) =>
  db.exec('CREATE TABLE order_board (draft_id INTEGER PRIMARY KEY, owner_id INTEGER, version INTEGER, draft TEXT)');

/** Higher than any owner's number. */
const FIRST_BOARD = 1_000_000;

const keptBoard = (db: DatabaseSync, ownerId: number, draftId: unknown) =>
  typeof draftId === 'number'
    ? db.prepare('SELECT * FROM order_board WHERE draft_id = ? AND owner_id = ?').get(draftId, ownerId)
    : undefined;

/** A board that its owner has saved before is replaced; whatever else comes is a new one. */
export function keepBoard(db: DatabaseSync, ownerId: number, draft: OrderboardWorkflowDraft): KioskSourceDraft {
  const known = keptBoard(db, ownerId, draft.serverDraftId);
  const last = db.prepare('SELECT max(draft_id) AS id FROM order_board').get();
  const draftId = Number(known?.draft_id ?? Number(last?.id ?? FIRST_BOARD) + 1);
  const version = Number(known?.version ?? 0) + 1;
  db.prepare('INSERT OR REPLACE INTO order_board VALUES (?, ?, ?, ?)').run(
    draftId,
    ownerId,
    version,
    JSON.stringify(draft),
  );
  return { ...draft, draftId, ownerId, version };
}

/** Undefined for what isn't there or belongs to somebody else. */
export function findBoard(db: DatabaseSync, ownerId: number, draftId: unknown): KioskSourceDraft | undefined {
  if (draftId === FIRM_BOARD) return advertiserOf(db, ownerId) && firmBoard(ownerId);
  const kept = keptBoard(db, ownerId, draftId);
  if (kept)
    return {
      ...JSON.parse(String(kept.draft)),
      draftId,
      ownerId,
      version: Number(kept.version),
      readbackVerified: true,
    };
  const shop = shopOf(ownerId);
  return shop && draftId === ownerId ? shopBoard(shop) : undefined;
}

import type { DatabaseSync } from 'node:sqlite';
import { FREE_TRIAL_PARTICIPANTS } from '../../src/core/constants/adPackages.ts';
import type { SCLoadAdvertiserInfo } from '../../src/core/wire/rest/advertiser.ts';
import { findPlace } from '../town/gazetteer.ts';
import { addPoints } from './members.ts';
import { settlePayments } from './payments.ts';
import { usesOf } from './payouts.ts';

/** What is known of a shop, as `loadAdvertiserInfo` answers it. */
export type ShopRecord = Partial<SCLoadAdvertiserInfo>;

interface Advertiser {
  id: number;
  mb_id: number;
  status: string;
  total_reward: number;
  /** Members who were rewarded: in the record those from before this server ran. */
  used_reward: number;
  logo: Uint8Array | null;
  /** A `ShopRecord` as JSON. */
  shop: string;
}

export function advertiserOf(db: DatabaseSync, memberId: number | undefined): Advertiser | undefined {
  settlePayments(db);
  const advertiser = db.prepare('SELECT * FROM advertiser WHERE mb_id = ?').get(memberId ?? 0) as
    | Advertiser
    | undefined;
  return advertiser && { ...advertiser, used_reward: advertiser.used_reward + usesOf(db, advertiser.mb_id).length };
}

/** How many more members a shop can have rewarded: all that it has paid for, or was given to begin with. */
export function rewardsLeft(db: DatabaseSync, memberId: number | undefined): number {
  const advertiser = advertiserOf(db, memberId);
  return advertiser ? Math.max(0, advertiser.total_reward - advertiser.used_reward) : 0;
}

const TRIAL = '무료 체험';

/** Noted where rewards are, and so known of a number whose member has left and signed up again. */
export const endTrial = (db: DatabaseSync, memberId: number) => addPoints(db, memberId, 0, TRIAL, '');

/** How many members a shop can have rewarded before it pays: those of one trial for each number. */
export const trialLeft = (db: DatabaseSync, memberId: number): number =>
  db.prepare('SELECT 1 FROM ledger WHERE mb_id = ? AND reason = ?').get(memberId, TRIAL) ? 0 : FREE_TRIAL_PARTICIPANTS;

/**
 * Makes the member an advertiser with a free trial, or changes the shop of one. A new address brings its own point on
 * the map, unless one comes along.
 */
export function registerAdvertiser(db: DatabaseSync, memberId: number, changes: ShopRecord): Advertiser {
  db.prepare(
    "INSERT OR IGNORE INTO advertiser (mb_id, status, total_reward, used_reward) VALUES (?, 'approved', ?, 0)",
  ).run(memberId, trialLeft(db, memberId));
  endTrial(db, memberId);
  const advertiser = advertiserOf(db, memberId) as Advertiser;
  const known: ShopRecord = JSON.parse(advertiser.shop);
  const { latitude, longitude } = findPlace(changes.adress ?? '') ?? {};
  const point = latitude && longitude ? { latitude, longitude } : undefined;
  const isMoved = changes.adress !== undefined && changes.adress !== known.adress;
  const place = isMoved ? { detailAdress: '', coordinate: point } : {};
  const shop = JSON.stringify({ ...known, ...place, ...changes, updatedAt: new Date().toISOString() });
  db.prepare('UPDATE advertiser SET shop = ? WHERE mb_id = ?').run(shop, memberId);
  return { ...advertiser, shop };
}

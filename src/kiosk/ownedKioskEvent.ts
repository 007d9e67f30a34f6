import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { type MemberId, sameMember } from '@/core/records/member';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { findKioskRepresentative, type OwnedKioskBoard } from './ownedKioskBoard';

/** What an event takes over from the kiosk of its shop. */
export interface OwnedKioskEventInput {
  items: KioskMenuItem[];
  representative: KioskMenuItem;
  homepageData: { businessName: string; phone: string; address: string; menuItems: KioskMenuItem[] };
}

/** Fails with a code unless the member owns the board and one of its menus stands for the shop. */
export function buildOwnedKioskEventInput(board: OwnedKioskBoard, ownerId: MemberId | null): OwnedKioskEventInput {
  const { items, businessName, phone, address } = board;
  if (!sameMember(board.ownerId, ownerId)) throw new Error('KIOSK_EVENT_OWNER_MISMATCH');
  if (items.length < 1 || items.length > MAX_MENU_ITEMS) throw new Error('KIOSK_EVENT_MENU_REQUIRED');
  const areDistinct = new Set(items.map(({ id }) => id)).size === items.length;
  if (!areDistinct || items.some(({ id }) => !id)) throw new Error('KIOSK_EVENT_MENU_IDS_INVALID');
  const representative = findKioskRepresentative(items, board.representativeMenuId);
  if (!representative) throw new Error('KIOSK_EVENT_REPRESENTATIVE_REQUIRED');
  return { items, representative, homepageData: { businessName, phone, address, menuItems: items } };
}

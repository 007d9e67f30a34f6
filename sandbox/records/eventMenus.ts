import type { DatabaseSync } from 'node:sqlite';
import type { KioskSourceDraft } from '../../src/core/wire/rest/kioskSource.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import { menusOf, shopOf } from '../town/businesses.ts';
import { approvedMenu, hiddenItems } from './approvedMenus.ts';
import { type EventMenu, eventsOf, type StoredEvent, saveEvent } from './events.ts';

const SOLD = { storeEnabled: true, pickupEnabled: true };

/**
 * What the event offers is sold for the price that it names, also where the kiosk has another one or never sold it. What
 * its owner has taken off the menu since is sold out.
 */
function withOffer(
  menu: EventMenu[],
  { productName, originPrice: price }: StoredEvent,
  before: readonly EventMenu[],
): EventMenu[] {
  if (!productName || price === null) return menu;
  const isSold = menu.some(({ name }) => name === productName);
  const isHidden = before.some(({ id, name }) => name === productName && !menu.some((item) => item.id === id));
  const offer = { id: 'event-offer', name: productName, price, ...(isHidden && { qtyAvailable: 0 }), ...SOLD };
  if (!isSold) return [offer, ...menu];
  return menu.map((item) => (item.name === productName ? { ...item, price, unitPrice: price } : item));
}

/** Once its owner has looked a board through, the events that introduce its products show them as they are by now. */
export function showReviewed(db: DatabaseSync, board: KioskSourceDraft): void {
  if (!board.menuReviewConfirmed || !board.representativeConfirmed) return;
  for (const event of eventsOf(db, Number(board.ownerId))) {
    if (event.boardId === board.draftId) saveEvent(db, { ...event, products: board.menus });
  }
}

/**
 * What customers find after the event. A company shows the products that it introduces, a shop what its kiosk sells by
 * now: whatever its owner approves there holds for its running events as well. What they tell as a neighbour leads to no
 * shop.
 */
export function menuOf(db: DatabaseSync, event: StoredEvent): EventMenu[] {
  const { products, ownerId } = event;
  if (isNeighbours(event)) return [];
  if (products) return products;
  const shop = shopOf(ownerId);
  const usual = shop ? menusOf(shop).map((menu) => ({ ...menu, ...SOLD })) : [];
  return withOffer(approvedMenu(db, ownerId) ?? usual, event, [...hiddenItems(db, ownerId), ...usual]);
}

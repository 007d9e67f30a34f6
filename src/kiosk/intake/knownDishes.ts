import type { KnownDish } from '@/core/wire/rest/kioskSource';
import { findDish } from '@/menu/findDish';

interface Listed {
  id: string;
  name: string;
  unitPrice: number | null;
}

/** What a board has known of one of its menus on the kiosk: the same dish, whatever either of them calls it by now. */
export const findKnown = (dishes: readonly KnownDish[], menu: Listed): KnownDish | undefined =>
  dishes.find(({ boardMenuId }) => boardMenuId === menu.id) ?? findDish(dishes, menu);

import { useRef, useState } from 'react';
import { type Cart, cartTotals, changeCartQty } from './cart';
import type { Catalogue } from './catalogue';

/** The cart of one visit to a board: it is kept nowhere. */
export function useCustomerKioskCart(catalogue: Catalogue) {
  const [cart, setCart] = useState<Cart>({});
  const [paysLocally, setPaysLocally] = useState(false);
  // Quick presses each count, also those that come before the board is drawn anew.
  const latest = useRef(cart);

  const keep = (next: Cart, place: number) => {
    latest.current = next;
    setCart(next);
    const { count: totalQty, price: totalPrice } = cartTotals(catalogue, next);
    const { id: itemId, name } = catalogue.products[place] ?? {};
    const sums = { qty: next[place] ?? 0, totalQty, totalPrice };
    console.log('[KIOSK_CART_SYNC]', { itemId, ...sums });
    return { itemId, name, ...sums };
  };
  const change = (place: number, delta: 1 | -1) => keep(changeCartQty(latest.current, place, delta), place);

  return {
    cart,
    totals: cartTotals(catalogue, cart, paysLocally),
    change,
    changeFromDetail: (place: number, delta: 1 | -1) => {
      const qtyBefore = latest.current[place] ?? 0;
      if (delta < 0 && qtyBefore === 0) return;
      const { qty: qtyAfter, ...sums } = change(place, delta);
      const action = delta > 0 ? 'increase' : qtyAfter === 0 ? 'remove' : 'decrease';
      console.log('[KIOSK_DETAIL_QTY_SYNC]', { ...sums, action, qtyBefore, qtyAfter });
    },
    /** One package at a time. */
    selectPackage: (place: number) => keep({ [place]: 1 }, place),
    paysLocally,
    togglePaysLocally: () => setPaysLocally((now) => !now),
  };
}

export type CustomerKioskCart = ReturnType<typeof useCustomerKioskCart>;

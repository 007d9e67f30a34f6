import { useRef, useState } from 'react';
import { tell } from '@/core/notice';
import { t } from '@/ui/copy/t';
import { type Cart, cartTotals, updateQuantity } from './cart';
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
  /** Null when there aren't so many, which the customer is told. */
  const change = (place: number, delta: 1 | -1) => {
    const product = catalogue.products[place];
    const next = product && updateQuantity(latest.current, place, delta, product);
    if (next) return keep(next, place);
    void tell('', t('MINIHOME_STOCK_EXCEED'));
    return null;
  };

  return {
    cart,
    totals: cartTotals(catalogue, cart, paysLocally),
    change,
    changeFromDetail: (place: number, delta: 1 | -1) => {
      const qtyBefore = latest.current[place] ?? 0;
      if (delta < 0 && qtyBefore === 0) return;
      const changed = change(place, delta);
      if (!changed) return;
      const { qty: qtyAfter, ...sums } = changed;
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

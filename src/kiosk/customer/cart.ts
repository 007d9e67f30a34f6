import type { KioskProduct } from './catalogue';

/** How many of each product, by its place in the catalogue: a shop may give two products the same number. */
export type Cart = Readonly<Record<number, number>>;

export function changeCartQty(cart: Cart, place: number, delta: number): Cart {
  const { [place]: now = 0, ...others } = cart;
  const next = Math.max(0, now + delta);
  return next > 0 ? { ...others, [place]: next } : others;
}

export interface CartRow {
  place: number;
  product: KioskProduct;
  qty: number;
  /** Whole won. */
  total: number;
}

export const cartRows = (catalogue: KioskProduct[], cart: Cart): CartRow[] =>
  catalogue.flatMap((product, place) => {
    const qty = cart[place] ?? 0;
    return qty > 0 ? [{ place, product, qty, total: product.price * qty }] : [];
  });

export const cartTotals = (rows: CartRow[]) => ({
  count: rows.reduce((sum, { qty }) => sum + qty, 0),
  price: rows.reduce((sum, { total }) => sum + total, 0),
});

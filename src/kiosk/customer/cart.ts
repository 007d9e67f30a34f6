import { ADVERTISER_COST_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import type { Catalogue, KioskProduct } from './catalogue';

/** How many of each product, by its place in the catalogue: a shop may give two products the same number. */
export type Cart = Readonly<Record<number, number>>;

export function changeCartQty(cart: Cart, place: number, delta: number): Cart {
  const { [place]: now = 0, ...others } = cart;
  const next = Math.max(0, now + delta);
  return next > 0 ? { ...others, [place]: next } : others;
}

/** Null when the shop hasn't got so many. */
export function updateQuantity(
  quantities: Cart,
  place: number,
  step: 1 | -1,
  { qtyAvailable }: Pick<KioskProduct, 'qtyAvailable'>,
): Cart | null {
  const next = changeCartQty(quantities, place, step);
  return step > 0 && qtyAvailable !== null && (next[place] ?? 0) > qtyAvailable ? null : next;
}

export interface CartRow {
  place: number;
  product: KioskProduct;
  qty: number;
  /** Whole won; null while the price isn't known. */
  total: number | null;
}

/** `kept` are rows that stay in view though nothing of them is left in the cart. */
export const cartRows = ({ products }: Catalogue, cart: Cart, kept: Cart = cart): CartRow[] =>
  products.flatMap((product, place) => {
    const qty = cart[place] ?? 0;
    if (qty === 0 && !kept[place]) return [];
    return [{ place, product, qty, total: product.price === null ? null : product.price * qty }];
  });

export interface Due {
  /** Whole won; null while a price isn't known: the rest would read as the whole. */
  price: number | null;
  /** What paying with local currency saves. */
  discount: number;
  /** What is left to pay. */
  payable: number | null;
}

export function dueFor(price: number | null, paysLocally: boolean): Due {
  const discount = paysLocally ? Math.round(((price ?? 0) * LOCAL_CURRENCY_PERCENT) / 100) : 0;
  return { price, discount, payable: price === null ? null : price - discount };
}

export const supportedBy = ({ participationLimit, price }: KioskProduct): number =>
  Math.max(0, participationLimit || Math.floor((price ?? 0) / ADVERTISER_COST_PER_PARTICIPANT));

export interface CartTotals extends Due {
  count: number;
  /** How many customers the chosen package supports; 0 for a menu. */
  supported: number;
}

export function cartTotals(catalogue: Catalogue, cart: Cart, paysLocally = false): CartTotals {
  const rows = cartRows(catalogue, cart);
  const isPackage = catalogue.kind === 'incentive_package';
  const sum = (now: number | null, { total }: CartRow) => (now === null || total === null ? null : now + total);
  const [chosen] = rows;
  return {
    ...dueFor(rows.reduce(sum, 0), paysLocally && !isPackage),
    count: rows.reduce((count, { qty }) => count + qty, 0),
    supported: isPackage && chosen ? supportedBy(chosen.product) : 0,
  };
}

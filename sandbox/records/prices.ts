import { HIGHEST_PRICE } from '../../src/core/constants/inputs.ts';
import { isMissing, numberOf } from '../../src/core/values/read.ts';

/** In whole won, and no higher than a form takes it. */
export const isPrice = (value: unknown): value is number =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= HIGHEST_PRICE;

/** The price that a form sends, as a number or a text; null for anything else. */
export function priceIn(value: unknown): number | null {
  const price = numberOf(value);
  return isPrice(price) ? price : null;
}

/** Not everything has a price, but what is given as one must be one. */
export const isPriceOrNone = (value: unknown): boolean => isMissing(value) || priceIn(value) !== null;

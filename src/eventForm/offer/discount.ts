import { percentOf } from '@/core/values/money';
import { writeDiscount } from './writeOffer';

/**
 * The rate on its way, as typed so far. Some keyboards have a comma for the point, some people begin with it or press it
 * twice: a sign that the field refused would let the next digit join the last, and make 75 of 7,5.
 */
export const asDecimal = (typed: string): string =>
  typed
    .replace(/^[.,]/, '0.')
    .replace(/([.,])[.,]+/, '$1')
    .replace(/,(?=\d?$)/, '.');

/** A rate as it is typed, chosen or said, down to tenths; empty for an emptied field, null for what can be no rate. */
export function typedRate(typed: string): string | null {
  if (typed.trim() === '') return '';
  const rate = percentOf(typed);
  return rate !== null && rate <= 100 && Number(rate.toFixed(1)) === rate ? String(rate) : null;
}

/** Puts a rate and its price into the form. What can't be a rate changes nothing. */
export function applyDiscountRate(typed: string): void {
  const salePercent = typedRate(typed);
  if (salePercent === null) return;
  const percent = Number(salePercent);
  writeDiscount(salePercent === '' ? undefined : percent ? { percent } : null);
}

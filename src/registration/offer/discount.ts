import { isMissing } from '@/core/values/read';
import { calculateDiscountPrice } from '../form/eventPricing';
import { readForm, writeForm } from '../form/formFields';

/** Without a rate the customer pays the regular price. */
export function salePriceAt(price: number, rate: string): string {
  try {
    return String(isMissing(rate) ? price : calculateDiscountPrice(price, rate));
  } catch {
    return '';
  }
}

/** Takes a rate as it is typed, chosen or said. One above 100 leaves the last one. */
export function applyDiscountRate(typed: string): void {
  const salePercent = typed.replace(/\D/g, '').replace(/^0+(?=\d)/, '');
  if (Number(salePercent) > 100) return;
  // No other price is ever accepted: one that was proposed would only promise something.
  const { kioskConfirmedRegularPrice: price } = readForm();
  writeForm({ salePercent, salePrice: price ? salePriceAt(price, salePercent) : '' });
}

import { wonOf } from '@/core/values/money';
import { isMissing } from '@/core/values/read';
import { calculateDiscountPrice } from '../form/eventPricing';
import { type RegistrationForm, readForm, writeForm } from '../form/formFields';

/** What the kiosk shows counts before what an earlier step or a draft brought; 0 while there is neither. */
export const regularPriceOf = ({ kioskConfirmedRegularPrice, originPrice }: RegistrationForm): number =>
  kioskConfirmedRegularPrice || wonOf(originPrice) || 0;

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
  const price = regularPriceOf(readForm());
  writeForm({ salePercent, salePrice: price > 0 ? salePriceAt(price, salePercent) : '' });
}

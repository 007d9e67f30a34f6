import { wonOf } from '@/core/values/money';
import type { RegistrationForm } from '../formFields';
import { shownRate } from './discountRate';
import type { PromotionType } from './offer';
import { sellsNewProduct } from './offerSubject';

interface Promotion {
  label: string;
  /** How many regular prices its customer pays in all. */
  pricesPaid: number;
  /** By which an application says it. */
  rate: number;
}

/** What an offer is called where a percentage can't say it. */
export const PROMOTIONS: Partial<Record<PromotionType, Promotion>> = {
  one_plus_one: { label: '1+1', pricesPaid: 1, rate: 50 },
  two_plus_one: { label: '2+1', pricesPaid: 2, rate: 33 },
  free: { label: '무료', pricesPaid: 0, rate: 100 },
};

/** What the customer pays. The form's own sale price is that of one item, which nobody can buy alone at 1+1. */
export function readPromotion({ submissionMeta, originPrice, salePrice }: RegistrationForm) {
  const { promotionType = 'percent' } = submissionMeta.ownerConfirmedFields;
  const promotion = PROMOTIONS[promotionType];
  const origin = wonOf(originPrice);
  const paid = promotion && origin !== null ? String(promotion.pricesPaid * origin) : salePrice;
  return { promotionType, label: promotion?.label ?? '', paid };
}

/** What an offer amounts to, as texts may say it. Null is what nobody knows yet. */
export interface OfferAmounts {
  /** The regular price, in won. */
  origin: number | null;
  /** What the customer pays, in won. */
  price: number | null;
  /** In percent; null for a promotion, too. */
  rate: number | null;
  /** Such as "1+1"; empty for a discount. */
  label: string;
}

export function offerAmountsOf(form: RegistrationForm): OfferAmounts {
  const { label, paid } = readPromotion(form);
  const [origin, price] = [wonOf(form.originPrice), wonOf(paid)];
  // No step insists on a rate for something new: one that nobody has touched takes nothing off.
  const untouched = sellsNewProduct(form) && price !== null && price === origin ? 0 : null;
  return { origin, price, rate: label ? null : (shownRate(form.salePercent) ?? untouched), label };
}

import { percentOf, percentOff, wonOf } from '@/core/values/money';
import { HYBRID_EVENT_MODE, type HybridOwnerFields } from '@/registration/form/hybridDraft';
import { HYBRID_BENEFIT_TYPES } from './hybridInput';

type Benefit = Pick<HybridOwnerFields, 'benefitType' | 'benefitValue'>;

/** "할인 20%", "무료". */
export function benefitLabel({ benefitType, benefitValue }: Benefit): string {
  const type = HYBRID_BENEFIT_TYPES.find(({ key }) => key === benefitType)?.label ?? benefitType;
  return [type, benefitValue].filter(Boolean).join(' ');
}

/** The discount that the owner named; null where they named none, or an amount. */
export function confirmedDiscount({ benefitType, benefitValue }: Benefit): number | null {
  const percent = benefitType === 'discount' ? percentOf(benefitValue) : null;
  return percent !== null && percent > 0 && percent <= 100 ? percent : null;
}

/** Whether a percentage may be proposed: only to an owner who gives a discount and hasn't said how much. */
const isRateOpen = (owner: HybridOwnerFields) =>
  owner.benefitType === 'discount' && (confirmedDiscount(owner) !== null || owner.benefitValue === '');

function priceWithBenefit(price: number, { benefitType, benefitValue }: Benefit): number {
  const won = wonOf(benefitValue);
  if (benefitType === 'free') return 0;
  if (benefitType === 'fixed_price') return won ?? price;
  return benefitType === 'discount' ? Math.max(0, price - (won ?? 0)) : price;
}

/** What the customer pays by the owner's own word; nothing where the proposed discount says it. */
export function confirmedPrices(owner: HybridOwnerFields): { salePrice?: number; salePercent?: number } {
  if (owner.price === null || isRateOpen(owner)) return {};
  const salePrice = priceWithBenefit(owner.price, owner);
  return { salePrice, salePercent: percentOff(owner.price, salePrice) };
}

/** Every proposed title promises a discount. Where the owner gives none, the title says what they do give. */
export function titleFor(owner: HybridOwnerFields, proposed: string): string {
  if (owner.mode === HYBRID_EVENT_MODE.GENERAL) return owner.subject;
  return isRateOpen(owner) ? proposed : `${owner.subject} ${benefitLabel(owner)}`.trim();
}

/** What is proposed praises a product. A notice says what it is, where, and for whom. */
export const featuresFor = (owner: HybridOwnerFields, proposed: string[]): string[] =>
  owner.mode === HYBRID_EVENT_MODE.GENERAL ? [owner.eventType, owner.place, owner.target] : proposed;

import { firstLetters, lettersIn } from '@/core/text/letters';
import { amountAlone } from '@/core/values/amountsIn';
import { wonOf, wonText } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import { calculateDiscountPrice, rateOfSale } from '@/eventForm/offer/eventPricing';
import { readOffer } from '@/eventForm/offer/readOffer';
import { HYBRID_EVENT_MODE, type HybridOwnerFields } from '@/eventForm/prefill/hybridDraft';
import { fittingTitle, LONGEST_TITLE, shortProduct } from '@/eventForm/title/compactTitle';
import type { HybridForm } from './hybridForm';
import { HYBRID_BENEFIT_TYPES, type HybridEventInput } from './hybridInput';

/** In letters: what a longer name of a product is cut to at most. */
const SHORTEST_PRODUCT = 6;

type Benefit = Pick<HybridOwnerFields, 'benefitType' | 'benefitValue'>;
type Typed = Pick<HybridForm, 'benefitType' | 'benefitValue'>;

type Discount = { percent: number } | { won: number };

/** "5천원 할인" takes off an amount, "20%" and a mere "20" a rate. Null for what is neither, such as "아메리카노 1잔". */
function readDiscount(value: string): Discount | null {
  const said = amountAlone(value.replace(/^(?:할인\s*)?\d{1,2}(?:\.\d+)?$/, '$&%'));
  if (!said?.figure) return null;
  const { role, figure } = said;
  if (role !== 'rate') return { won: figure };
  return figure <= 100 ? { percent: figure } : null;
}

/** The rate that the owner named; null where they named none, or an amount. */
export function confirmedDiscount({ benefitType, benefitValue }: Benefit): number | null {
  const discount = benefitType === 'discount' ? readDiscount(benefitValue) : null;
  return discount && 'percent' in discount ? discount.percent : null;
}

/** The benefit once the owner chooses another kind: what they have said stays only where it can mean the same there. */
export function withBenefitType({ benefitType, benefitValue }: Typed, chosen: string): Typed {
  if (chosen === benefitType) return { benefitType, benefitValue };
  const figure = readDiscount(benefitValue.trim());
  const isMeant = chosen === 'discount' ? figure !== null && 'percent' in figure : chosen === 'gift' && !figure;
  return { benefitType: chosen, benefitValue: isMeant ? benefitValue : '' };
}

/** "할인 20%", "무료", "500원 할인", "쿠키 1개 증정": behind its word an amount would read as the price. */
export function benefitLabel({ benefitType, benefitValue }: Benefit): string {
  const discount = benefitType === 'discount' ? readDiscount(benefitValue) : null;
  if (discount && 'won' in discount) return `${wonText(discount.won)} 할인`;
  if (benefitType === 'gift') return `${benefitValue.replace(/\s*증정$/, '')} 증정`.trim();
  const type = HYBRID_BENEFIT_TYPES.find(({ key }) => key === benefitType)?.label ?? benefitType;
  const price = benefitType === 'fixed_price' ? wonOf(benefitValue) : null;
  return [type, price === null ? benefitValue : wonText(price)].filter(Boolean).join(' ');
}

/** Whether a percentage may be proposed: only to an owner who gives a discount and hasn't said how much. */
const isRateOpen = ({ benefitType, benefitValue }: Benefit) => benefitType === 'discount' && benefitValue === '';

function priceWithBenefit(price: number, { benefitType, benefitValue }: Benefit): number {
  if (benefitType === 'free') return 0;
  if (benefitType === 'fixed_price') return wonOf(benefitValue) ?? price;
  const discount = benefitType === 'discount' ? readDiscount(benefitValue) : null;
  if (!discount) return price;
  return 'percent' in discount ? calculateDiscountPrice(price, discount.percent) : Math.max(0, price - discount.won);
}

/** What the customer pays by the owner's own word; nothing where the proposed discount says it. */
export function confirmedPrices(owner: HybridOwnerFields): { salePrice?: number; salePercent?: number } {
  const { price, benefitType, benefitValue } = owner;
  if (price === null) {
    // Without a regular price only these two say what is paid.
    const salePrice = benefitType === 'free' ? 0 : benefitType === 'fixed_price' ? wonOf(benefitValue) : null;
    return { salePrice: salePrice ?? undefined, salePercent: confirmedDiscount(owner) ?? undefined };
  }
  if (isRateOpen(owner)) return {};
  const salePrice = priceWithBenefit(price, owner);
  return { salePrice, salePercent: confirmedDiscount(owner) ?? rateOfSale(price, salePrice) };
}

/** What is unclear about the customer's price, as a sentence to the owner; empty where nothing is. */
export function ownerOfferRefusal({ price, benefitType, benefitValue }: HybridEventInput): string {
  const regular = wonOf(price);
  const value = textOf(benefitValue);
  if (textOf(price) !== '' && regular === null) return '기준 가격은 ‘9,900원’처럼 적어 주세요.';
  if (value === '') return benefitType === 'gift' ? '무엇을 증정하는지 ‘아메리카노 1잔’처럼 적어 주세요.' : '';
  const said = benefitType === 'free' ? `${value} 무료` : value;
  if (benefitType !== 'gift' && readOffer(said, []).offer.words !== '') {
    return '‘두 개 사면’이나 ‘선착순’ 같은 조건이 있으면 혜택은 ‘고정가’로 고르고, 그 조건은 설명에 적어 주세요.';
  }
  if (benefitType === 'discount') {
    const discount = readDiscount(value);
    if (!discount) return '할인은 ‘20%’나 ‘1,000원’처럼 적어 주세요. 상품을 더 드린다면 ‘증정’을 골라 주세요.';
    if (!regular || !('won' in discount) || discount.won < regular) return '';
    return discount.won > regular
      ? '할인 금액이 기준 가격보다 커요.'
      : '할인 금액이 기준 가격과 같아요. 그냥 드린다면 ‘무료’를 골라 주세요.';
  }
  if (benefitType !== 'fixed_price') return '';
  const fixed = wonOf(value);
  if (fixed === null) return '고정가는 ‘9,900원’처럼 적어 주세요.';
  return regular && fixed > regular ? '고정가가 기준 가격보다 높아요.' : '';
}

/**
 * Every proposed title promises a discount. Where the owner gives none, the title says what they do give. The product's
 * name makes room for it: a title that is cut at its end would name another price.
 */
export function titleFor(owner: HybridOwnerFields, proposed: string): string {
  const { mode, subject } = owner;
  // Who has to shorten news is its owner: cut at its end, it would say the contrary.
  if (mode === HYBRID_EVENT_MODE.GENERAL) return subject;
  if (owner.benefitType === 'gift') {
    // Only its owner knows what has to be bought for it.
    const whole = `${subject} · ${benefitLabel(owner)}`;
    return lettersIn(whole) <= LONGEST_TITLE ? whole : fittingTitle(subject);
  }
  const isRate = isRateOpen(owner) || confirmedDiscount(owner) !== null;
  const offer = isRate ? proposed.replace(subject, '').trim() : benefitLabel(owner);
  const room = Math.max(SHORTEST_PRODUCT, LONGEST_TITLE - lettersIn(offer) - 1);
  return firstLetters(`${shortProduct(subject, room)} ${offer}`, LONGEST_TITLE).trim();
}

/**
 * A gift stands before what its description tells of a product: the price doesn't show it, and a short title has no room
 * for all of it. A notice says what it is, where, and for whom.
 */
export function featuresFor(owner: HybridOwnerFields, described: string[]): string[] {
  if (owner.mode === HYBRID_EVENT_MODE.GENERAL) return [owner.eventType, owner.place, owner.target];
  return owner.benefitType === 'gift' ? [benefitLabel(owner), ...described] : described;
}

import { wonOf } from '@/core/values/money';
import { calculateDiscountPrice, rateOfSale } from '@/registration/form/eventPricing';

/** Prices as they are typed: digits, and nothing while the field is empty. */
export interface Offer {
  price: string;
  /** Exact where prices made it, so that a price which is typed anew leads back to the same offer. */
  rate: string;
  /** Follows the other two, and stays as it was told until one of them changes. */
  sale: number | null;
}

const LONGEST_PRICE = 7;

export function readOffer(originPrice: unknown, salePrice: unknown): Offer {
  const [price, sale] = [wonOf(originPrice), wonOf(salePrice)];
  const rate = price !== null && sale !== null ? rateOfSale(price, sale) : 0;
  return { price: price === null ? '' : String(price), rate: String(rate), sale };
}

function withSale(price: string, rate: string): Offer {
  return { price, rate, sale: price && rate ? calculateDiscountPrice(price, rate) : null };
}

const digitsOf = (text: string) => text.replace(/\D/g, '').replace(/^0+(?=\d)/, '');

/** A price with more digits than there is room for stays as it was; one that had them already can get shorter. */
export function typePrice(text: string, offer: Offer): Offer {
  const price = digitsOf(text);
  const most = Math.max(LONGEST_PRICE, offer.price.length);
  return price.length > most ? offer : withSale(price, offer.rate);
}

export function typeRate(text: string, offer: Offer): Offer {
  const rate = digitsOf(text);
  return Number(rate) > 100 ? offer : withSale(offer.price, rate);
}

/** Why the offer can't stand; empty where it can. */
export function offerRefusal(productName: string, { price, rate, sale }: Offer): string {
  if (!productName.trim()) return '상품(메뉴)명을 입력해주세요.';
  if (!price) return '정상가격을 입력해주세요.';
  if (!rate) return '할인율을 입력해주세요.';
  return (sale ?? 0) > Number(price) ? '판매가격은 정상가격보다 저렴해야 합니다.' : '';
}

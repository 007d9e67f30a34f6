import { wonOf } from '@/core/values/money';
import { typedRate } from '@/eventForm/offer/discount';
import { calculateDiscountPrice, rateOfSale } from '@/eventForm/offer/eventPricing';
import { priceRefusal } from '@/eventForm/offer/offerOf';

interface EditedPrices {
  /** Whole won; null while the field is empty. */
  price: number | null;
  /** Exact where prices made it, so that a price which is typed anew leads back to the same offer. */
  rate: string;
  /** Follows the other two, and stays as it was told until one of them changes. */
  sale: number | null;
}

export const HIGHEST_REGULAR_PRICE = 9_999_999;

export function readPrices(originPrice: unknown, salePrice: unknown): EditedPrices {
  const [price, sale] = [wonOf(originPrice), wonOf(salePrice)];
  const rate = price !== null && sale !== null ? rateOfSale(price, sale) : 0;
  return { price, rate: String(rate), sale };
}

export const offerAt = (price: number | null, rate: string): EditedPrices => ({
  ...{ price, rate },
  sale: price !== null && rate ? calculateDiscountPrice(price, rate) : null,
});

/** What can be no rate leaves the offer as it was. */
export function typeRate(typed: string, offer: EditedPrices): EditedPrices {
  const rate = typedRate(typed);
  return rate === null ? offer : offerAt(offer.price, rate);
}

/** The price that customers shall pay, to which no rate that people type may lead. */
export const typeSale = (sale: number | null, { price }: EditedPrices): EditedPrices =>
  sale === null || price === null ? { price, rate: '', sale } : readPrices(price, sale);

/** Why nobody can pay the price; empty where they can. */
export const saleRefusal = ({ price, sale }: EditedPrices): string =>
  priceRefusal({ about: { item: '', regular: price }, off: { paid: sale ?? 0 } });

/** Why the offer can't stand; empty where it can. */
export function pricesRefusal(productName: string, offer: EditedPrices): string {
  if (!productName.trim()) return '상품(메뉴)명을 입력해주세요.';
  if (offer.price === null) return '정상가격을 입력해주세요.';
  if (!offer.rate) return '할인율을 입력해주세요.';
  return saleRefusal(offer);
}

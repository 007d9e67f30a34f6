import { withoutBlanks } from '@/core/text/letters';
import { wonText } from '@/core/values/money';
import { isMissing } from '@/core/values/read';
import { EventAddContractError } from '../contractError';

/** An amount as a form or a kiosk holds it. */
type Amount = number | string | null | undefined;

interface PricedMenu {
  advertiserConfirmedPrice?: Amount;
  confirmedPrice?: Amount;
  /** Counts only where one of the three below says that the owner has seen it. */
  price?: Amount;
  priceConfirmedByAdvertiser?: boolean;
  ownerConfirmed?: boolean;
  priceSource?: string;
}

export interface EventPricingInput {
  selectedMenu?: PricedMenu | null;
  kioskMenu?: PricedMenu | null;
  menu?: PricedMenu | null;
  kioskConfirmedPrice?: Amount;
  advertiserConfirmedPrice?: Amount;
  /** What the advertiser typed. */
  originPrice?: Amount;
  discountRate?: Amount;
}

export interface EventPricing {
  regularPrice: number;
  discountRate: number;
  discountPrice: number;
  /** Which of the possible prices counted. */
  regularPriceSource: string;
  clientOriginPrice: number | null;
  originPriceConflict: boolean;
}

/** A price that the server will take as it is: whole won and nothing else, "20,000" or 20000. */
export function normalizeWonPrice(value: unknown): number {
  const invalid = (message: string) => new EventAddContractError('M2_EVENT_REGULAR_PRICE_INVALID', message);
  if (isMissing(value))
    throw new EventAddContractError('M2_EVENT_REGULAR_PRICE_REQUIRED', 'A regular price is required.');
  if (typeof value !== 'number' && typeof value !== 'string') {
    throw invalid('The regular price must be a number or numeric string.');
  }
  const written = withoutBlanks(String(value)).replaceAll(',', '');
  const won = typeof value === 'number' ? value : /^\d+$/.test(written) ? Number(written) : Number.NaN;
  if (!Number.isSafeInteger(won) || won < 0) {
    throw invalid('The regular price must be a non-negative whole-won amount.');
  }
  return won;
}

/** A rate from 0 to 100; fractions stay. */
export function normalizeDiscountRate(value: unknown): number {
  const invalid = (message: string) => new EventAddContractError('M2_EVENT_DISCOUNT_RATE_INVALID', message);
  if (isMissing(value)) throw invalid('A discount rate from 0 through 100 is required.');
  if (typeof value !== 'number' && typeof value !== 'string') {
    throw invalid('The discount rate must be a number or numeric string.');
  }
  const written = withoutBlanks(String(value)).replace(/%$/, '');
  const isNumeral = typeof value === 'number' || /^(\d+(\.\d+)?|\.\d+)$/.test(written);
  const rate = isNumeral ? Number(written) : Number.NaN;
  if (!(rate >= 0 && rate <= 100)) throw invalid('The discount rate must be a finite number from 0 through 100.');
  return rate;
}

export function calculateDiscountPrice(price: unknown, rate: unknown): number {
  const won = normalizeWonPrice(price);
  return Math.round((won * (100 - normalizeDiscountRate(rate))) / 100);
}

/** "10,000원 → 7,000원"; one price where nothing is taken off. */
export const priceChange = (price: number, salePrice: number): string =>
  salePrice === price ? wonText(price) : `${wonText(price)} → ${salePrice === 0 ? '무료' : wonText(salePrice)}`;

/**
 * The roundest rate that leads to this very price: an application says nothing else of it. Where it is read it is
 * rounded, see `shownRate`.
 */
export function rateOfSale(price: number, salePrice: number): number {
  if (salePrice >= price) return 0;
  const exact = 100 - (salePrice * 100) / price;
  const rates = [0, 1, 2, 3, 4, 5, 6].map((digits) => Number(exact.toFixed(digits)));
  return rates.find((rate) => calculateDiscountPrice(price, rate) === salePrice) ?? exact;
}

/** Null for a price that is missing or can't be read. */
function typedPrice(value: Amount): number | null {
  try {
    return normalizeWonPrice(value);
  } catch {
    return null;
  }
}

/** The event's prices out of the first price that the kiosk or its owner has confirmed. */
export function buildEventPricing(input: EventPricingInput): EventPricing {
  const menu = input.selectedMenu ?? input.kioskMenu ?? input.menu ?? {};
  const isOwnersPrice =
    menu.priceConfirmedByAdvertiser === true ||
    menu.ownerConfirmed === true ||
    menu.priceSource === 'advertiser_confirmed';
  const candidates = {
    selected_menu_advertiser_confirmed_price: menu.advertiserConfirmedPrice,
    selected_menu_confirmed_price: menu.confirmedPrice,
    kiosk_confirmed_price: input.kioskConfirmedPrice,
    advertiser_confirmed_price: input.advertiserConfirmedPrice,
    selected_menu_price_confirmed_by_advertiser: isOwnersPrice ? menu.price : null,
  };
  const confirmed = Object.entries(candidates).find(([, price]) => !isMissing(price));
  if (!confirmed) {
    const message = 'The selected kiosk menu must have an advertiser-confirmed price.';
    throw new EventAddContractError('M2_KIOSK_CONFIRMED_PRICE_REQUIRED', message);
  }
  const [regularPriceSource, price] = confirmed;
  const regularPrice = normalizeWonPrice(price);
  const discountRate = normalizeDiscountRate(input.discountRate);
  const clientOriginPrice = typedPrice(input.originPrice);
  return {
    regularPrice,
    discountRate,
    discountPrice: calculateDiscountPrice(regularPrice, discountRate),
    regularPriceSource,
    clientOriginPrice,
    originPriceConflict: !isMissing(input.originPrice) && clientOriginPrice !== regularPrice,
  };
}

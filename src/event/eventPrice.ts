import { percentOff, readWon, wonText } from '@/core/values/money';

export interface EventPrice {
  origin: number | null;
  /** 0 is free. */
  sale: number | null;
  /** Whole percent; 0 where nothing is taken off, or where one of the prices is missing. */
  discount: number;
}

export function readEventPrice(row: unknown): EventPrice {
  const origin = readWon(row, 'rm_origin_price', 'originPrice', 'priceOrigin');
  const sale = readWon(row, 'rm_sale_price', 'salePrice', 'priceNow');
  return { origin, sale, discount: percentOff(origin, sale) };
}

export const separateThousands = (won: number): string => (won === 0 ? '무료증정' : wonText(won));

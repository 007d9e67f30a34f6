import { readWon, wonText } from '@/core/values/money';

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
  const cheaper = origin !== null && sale !== null && sale < origin;
  return { origin, sale, discount: cheaper ? Math.round(100 - (sale * 100) / origin) : 0 };
}

export const separateThousands = (won: number): string => (won === 0 ? '무료증정' : wonText(won));

import { wonText } from '@/core/values/money';
import { firstPresent, isRow, type Row, textOf } from '@/core/values/read';
import { normalizeOcrMenuPrice } from '../menuPrice';

export function formatOcrMenuPriceDisplay(value: unknown): string {
  const won = normalizeOcrMenuPrice(value);
  return won > 0 ? wonText(won) : '';
}

/** Rows with their price as a number and as a text; one that can't be read stays as it was written. */
export const normalizeMenuItemsPrices = (rows: unknown): unknown[] =>
  Array.isArray(rows) ? rows.map((row) => (isRow(row) ? withPrice(row) : row)) : [];

function withPrice(row: Row): Row {
  const written = firstPresent(row, 'unitPrice', 'price', 'amount', 'cost');
  const unitPrice = normalizeOcrMenuPrice(written);
  return { ...row, unitPrice, price: textOf(unitPrice || (row.price ?? written)) };
}

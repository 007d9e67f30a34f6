import { wonOf } from '@/core/values/money';
import { numberOf, textOf } from '@/core/values/read';

/**
 * Whole won of a price as menus write it; 0 where none can be read. Cafés write thousands ("4.5"), and of a
 * range ("9,000~10,000") the lower price counts.
 */
export function normalizeOcrMenuPrice(value: unknown): number {
  const won = wonOf(value);
  if (won !== null) return won;
  if ((numberOf(value) ?? 0) < 0) return 0;
  const [written = '0'] = /\d[\d,]*(\.\d+)?/.exec(textOf(value)) ?? [];
  const amount = Number(written.replaceAll(',', ''));
  return Math.round(amount < 100 && !Number.isInteger(amount) ? amount * 1000 : amount);
}

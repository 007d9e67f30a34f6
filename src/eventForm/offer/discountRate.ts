import { clamp } from '@/core/values/clamp';
import { percentOf, rateIn } from '@/core/values/money';

/** The whole percentage that a text or an advertiser names; null where they name none, or more than one. */
export function clampDiscountRate(value: unknown): number | null {
  const rate = rateIn(value);
  return rate === null ? null : clamp(Math.round(rate), 0, 100);
}

/** A rate as people read it. The form's own may have more digits, so that the price is the one that its owner named. */
export function shownRate(rate: unknown): number | null {
  const percent = percentOf(rate);
  return percent === null ? null : Number(percent.toFixed(1));
}

export const stepDiscountRate = (rate: unknown, step = 5): number =>
  clamp((clampDiscountRate(rate) ?? 0) + step, 0, 100);

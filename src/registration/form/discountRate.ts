import { clamp } from '@/core/values/clamp';
import { percentOf } from '@/core/values/money';
import { textOf } from '@/core/values/read';

/** The whole percentage that a text names; null where it names none, or more than one. */
export function clampDiscountRate(value: unknown): number | null {
  const rate = percentOf(value);
  return rate === null ? null : clamp(Math.round(rate), 0, 100);
}

/** A rate as people read it. The form's own may have more digits, so that the price is the one that its owner named. */
export function shownRate(rate: unknown): number | null {
  const percent = percentOf(rate);
  return percent === null ? null : Number(percent.toFixed(1));
}

const NUMERALS = '영일이삼사오육칠팔구';
const numeralOf = (letter: string | undefined) => (letter ? NUMERALS.indexOf(letter) : -1);

/** The percentage in what an advertiser said, such as "30퍼센트" or "삼십오 프로". */
export function parseSpokenDiscountRate(spoken: unknown): number | null {
  const text = textOf(spoken).replace(/퍼센트|프로|%/g, ' ');
  if (/\d/.test(text)) return clampDiscountRate(text);
  const words = text.replace(/\s/g, '');
  if (words.includes('백')) return 100;
  const ten = words.indexOf('십');
  if (ten >= 0) {
    const tens = numeralOf(words[ten - 1]);
    const units = numeralOf(words[ten + 1]);
    return (tens < 0 ? 1 : tens) * 10 + Math.max(0, units);
  }
  const numeral = [...NUMERALS].findIndex((letter) => words.includes(letter));
  return numeral < 0 ? null : numeral;
}

export const stepDiscountRate = (rate: unknown, step = 5): number =>
  clamp((clampDiscountRate(rate) ?? 0) + step, 0, 100);

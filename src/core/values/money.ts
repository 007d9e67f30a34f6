import { firstPresent, textOf } from './read';

const DIGITS = String.raw`((?:\d{1,3}(?:,\d{3})+|\d+)(?:\.\d+)?)`;
const AMOUNT = new RegExp(String.raw`^[₩￦]?\s*(?:${DIGITS}\s*만)?\s*(?:${DIGITS}\s*천)?\s*${DIGITS}?\s*원?$`);

/**
 * Whole won out of a number or a text such as "12,000원" or "1만 5천원".
 * Null where it is not plainly an amount: 12.5 and 5.0 may be a rate or thousands of won, and only their owner knows.
 */
export function wonOf(value: unknown): number | null {
  if (typeof value !== 'number' && typeof value !== 'string') return null;
  const parts = AMOUNT.exec(String(value).trim())?.slice(1);
  if (!parts?.some(Boolean)) return null;
  const [tenThousands = 0, thousands = 0, rest = 0] = parts.map((part) => Number((part ?? '0').replaceAll(',', '')));
  const won = tenThousands * 10_000 + thousands * 1_000 + rest;
  return won < 100 && parts.at(-1)?.includes('.') ? null : Math.round(won);
}

export const readWon = (row: unknown, ...names: string[]): number | null => wonOf(firstPresent(row, ...names));

/** Groups the digits of a number, or of every number in a text: 1234567 becomes 1,234,567. */
export const thousandsSeparator = (value: number | string): string =>
  String(value).replace(/\.?\d+/g, (digits) =>
    digits.startsWith('.') ? digits : digits.replace(/\B(?=(\d{3})+$)/g, ','),
  );

export const wonText = (won: number): string => `${thousandsSeparator(Math.round(won))}원`;

const NUMBERS = /[-−+]?(?:\d+\.?\d*|\.\d+)/g;

/**
 * The one percentage that a text names, as in "할인 12.5%".
 * Null where it names none, several or one with a sign: the member is asked again rather than given a guess.
 */
export function percentOf(value: unknown): number | null {
  const [only = '', ...others] = textOf(value).match(NUMBERS) ?? [];
  return others.length === 0 && /^[\d.]/.test(only) ? Number(only) : null;
}

/** What a price takes off another, in whole percent; 0 where nothing is taken off or one of them is missing. */
export const percentOff = (origin: number | null, sale: number | null): number =>
  origin !== null && sale !== null && sale < origin ? Math.round(100 - (sale * 100) / origin) : 0;

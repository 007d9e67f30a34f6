import { thousandsSeparator } from '@/core/values/money';

/** Won that every withdrawal costs. */
export const WITHDRAWAL_FEE = 100;

/** So many digits are more than anybody's balance, and still an exact number. */
const MOST_DIGITS = 12;

/** Whole won as the field shows them, whatever was typed or pasted. */
export const amountText = (typed: string): string =>
  thousandsSeparator(typed.replace(/\D/g, '').replace(/^0+/, '').slice(0, MOST_DIGITS));

export const wonOfAmount = (text: string): number => Number(text.replaceAll(',', ''));

export const isAllowedAmount = (won: number, balance: number): boolean => won > WITHDRAWAL_FEE && won <= balance;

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

/** What members read whose whole balance is too little to be paid out; empty where it is enough. */
export const tooFewPointsText = (balance: number): string =>
  balance > WITHDRAWAL_FEE
    ? ''
    : `${WITHDRAWAL_FEE}P보다 많이 모으면 출금할 수 있어요 (지금 ${thousandsSeparator(balance)}P)`;

/** Why this can't be paid out; empty where nothing is wrong yet. `isTyped`: no further digits will make it more. */
export function payoutProblem(won: number, balance: number, isTyped: boolean): string {
  if (balance <= WITHDRAWAL_FEE) return tooFewPointsText(balance);
  if (won > balance) return '잔액이 부족합니다. 인출 가능 금액을 확인해 주세요.';
  return isTyped && won > 0 && won <= WITHDRAWAL_FEE ? `${WITHDRAWAL_FEE}P보다 많은 금액을 입력해 주세요.` : '';
}

import { LEAST_PAYOUT, PAYOUT_FEE } from '@/core/constants/payout';
import { thousandsSeparator, wonText } from '@/core/values/money';

/** What reaches the member's account. */
export const paidOut = (won: number): number => Math.max(0, won - PAYOUT_FEE);

/** So many digits are more than anybody's balance, and still an exact number. */
const MOST_DIGITS = 12;

const FIGURES = /^[\d,]*$/;

/** Whole won with their commas. What is no amount stays as it was typed: without its point, 5.5 would be 55. */
export function amountText(typed: string): string {
  const amount = typed.trim().replace(/\s*(?:원|P|포인트)$/i, '');
  if (!FIGURES.test(amount)) return typed;
  return thousandsSeparator(amount.replaceAll(',', '').replace(/^0+/, '').slice(0, MOST_DIGITS));
}

/** Null where the text is no amount in whole won; 0 while there is none. */
export const wonOfAmount = (text: string): number | null =>
  FIGURES.test(text) ? Number(text.replaceAll(',', '')) : null;

export const isAllowedAmount = (won: number | null, balance: number): boolean =>
  won !== null && won >= LEAST_PAYOUT && won <= balance;

/** What members should know of payouts before they ask for one. */
export const PAYOUT_TERMS = `${LEAST_PAYOUT}P부터 출금할 수 있고, 출금할 때마다 수수료 ${wonText(PAYOUT_FEE)}을 빼요`;

/** What members read whose whole balance is too little to be paid out; empty where it is enough. */
export const tooFewPointsText = (balance: number): string =>
  balance >= LEAST_PAYOUT ? '' : `${PAYOUT_TERMS} (지금 ${thousandsSeparator(balance)}P)`;

/** What the member has yet to do before a payout can be asked for; empty where nothing is left. */
export function missingForPayout(won: number | null, isAgreed: boolean): string {
  if (won === 0) return '인출할 금액을 입력해 주세요.';
  return isAgreed ? '' : '금액을 확인하고 ‘동의’를 눌러 주세요.';
}

/** Why this can't be paid out; empty where nothing is wrong yet. `isTyped`: no further digits will make it more. */
export function payoutProblem(won: number | null, balance: number, isTyped: boolean): string {
  if (balance < LEAST_PAYOUT) return tooFewPointsText(balance);
  if (won === null) return '금액 하나만 숫자로 적어 주세요.';
  if (won > balance) return '잔액이 부족합니다. 인출 가능 금액을 확인해 주세요.';
  return isTyped && won > 0 && won < LEAST_PAYOUT ? `${LEAST_PAYOUT}P 이상 입력해 주세요.` : '';
}

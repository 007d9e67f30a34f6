import { AMOUNT, HIGHEST_PRICE, SHORT_AMOUNT, wonOf } from '@/core/values/money';

const SAID = new RegExp(String.raw`(${AMOUNT}|${SHORT_AMOUNT})(\s*으?로)?`, 'g');

/** The price that somebody says: "3천5백원", "만오천원"; of "5000원에서 6000원으로" the second. Null where they say none. */
export function parseAiWonPrice(sentence: string): number | null {
  const amounts = [...sentence.replace(/\s+/g, ' ').matchAll(SAID)]
    .map(([, amount, goal]) => ({ won: wonOf(amount), isGoal: goal !== undefined }))
    .filter(({ won }) => won !== null && won <= HIGHEST_PRICE);
  return (amounts.find(({ isGoal }) => isGoal) ?? amounts.at(-1))?.won ?? null;
}

import { AMOUNT, HIGHEST_PRICE, SHORT_AMOUNT, wonOf } from '@/core/values/money';

const SAID = new RegExp(String.raw`(${AMOUNT}|${SHORT_AMOUNT})(\s*으?로)?`, 'g');

/** Behind a price that shall no longer hold: "5000원에서 6000원으로", "5000원 말고 6000원". */
const FORMER = /^\s*(?:에서|말고|대신|짜리|인(?=데|\s)|이?었|이?던|이?\s*아니)/;

/** Before what only tells how far the price went: "6000원으로 천원 올려줘". */
const REACHED = /[원천만]\s?으?로\s?$/;

/**
 * The price that somebody says: "3천5백원", "만오천원"; of "5000원에서 6000원으로" the second. Null where they say none, and
 * where they say several: one of those may be of another dish.
 */
export function parseAiWonPrice(given: string): number | null {
  const sentence = given.replace(/\s+/g, ' ');
  const amounts = [...sentence.matchAll(SAID)]
    .map(({ index, 0: said, 1: amount, 2: goal }) => ({
      won: wonOf(amount),
      isGoal: goal !== undefined,
      isAside: FORMER.test(sentence.slice(index + said.length)) || (!goal && REACHED.test(sentence.slice(0, index))),
    }))
    .filter(({ won, isAside }) => won !== null && won <= HIGHEST_PRICE && !isAside);
  // "500원 올려서 5500원으로" says one price, "6000원으로 바꾸고 떡볶이는 5천원" two.
  const goal = amounts.findIndex(({ isGoal }) => isGoal);
  const [won = null, ...others] = new Set(amounts.slice(Math.max(goal, 0)).map((amount) => amount.won));
  return others.length > 0 ? null : won;
}

import { INDUSTRY_KEYS, type IndustryKey, sellsFood } from './industryCategories';
import { INDUSTRY_WORDS } from './industryWords';

/** With one of these behind it, what is sold names the shop: "족발집", "안경점". */
const SHOP = '집|가게|매장|상점|전문점|점(?!심|수)|샵|숍';

/** "케이크공방" is a bakery, but a "가구공방" makes what others only sell. */
const KITCHEN = `${SHOP}|공방`;

const patternOf = (words: string) => words.trim().split(/\s+/).join('|').replaceAll('_', '\\s*');

/** One pass over a text finds the words of all trades, so that none is read as a part of another. */
const finderOf = (wordsOf: (key: IndustryKey) => string): RegExp =>
  new RegExp(INDUSTRY_KEYS.map((key) => `(?<${key}>${wordsOf(key)})`).join('|'), 'gi');

const CALLED = finderOf((key) => {
  const { called, sells } = INDUSTRY_WORDS[key];
  return `${patternOf(called)}|(?:${patternOf(sells)})\\s*(?:${sellsFood(key) ? KITCHEN : SHOP})`;
});
const SELLS = finderOf((key) => patternOf(INDUSTRY_WORDS[key].sells));

/** "미용실 옆 빵집" is a bakery: what something is stands last in Korean. */
function findLast(text: string, words: RegExp): IndustryKey | null {
  const groups = [...text.matchAll(words)].at(-1)?.groups ?? {};
  return INDUSTRY_KEYS.find((key) => groups[key]) ?? null;
}

/** The trade of the shop that a sentence speaks of; null where it speaks of none. */
export const industryCalled = (sentence: string): IndustryKey | null => findLast(sentence, CALLED);

/** Who sells something of this name; null where the name alone doesn't tell what it is. */
export const industrySelling = (name: string): IndustryKey | null => findLast(name, SELLS);

/** The trade of a shop with this name, or with this entry in a register; null where it tells none. */
export function industryOfName(name: string): IndustryKey | null {
  const called = industryCalled(name);
  if (called && called !== 'restaurant') return called;
  const sold = industrySelling(name);
  // A "김치찌개 식당" is more than a restaurant, a "장미식당" is none that sells roses.
  return sold && (!called || sellsFood(sold)) ? sold : called;
}

/** Whether a name says no more than the kind of shop: "미용실", "디저트 카페", but not "하늘분식". */
export const isOnlyTrade = (name: string): boolean =>
  industryCalled(name) !== null && name.replace(CALLED, '').replace(SELLS, '').trim() === '';

import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { POLITE } from '@/core/text/polite';
import { without } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import { isMeasure, isOnlySize } from './boardText/sizes';
import { dishKey } from './findDish';

/** A place where a text speaks of the menu. */
export interface NamedDish<Dish> {
  index: number;
  length: number;
  /** Several where only a size tells them apart, or where a part of the name fits them all. */
  dishes: Dish[];
  /** "만두" for "손만두", and "딸기라떼" where the menu has "라떼": only their owner knows whether it is meant. */
  isPart: boolean;
}

const BETWEEN = String.raw`[\s()\[\]]*`;
const PIECES = /^\d+\s*(?:개|구|호|알|입|장|줄|쪽|마리|조각|피스|인분?|p|pcs)$/i;
const isPortion = (word: string): boolean => isOnlySize(word) || isMeasure(word) || PIECES.test(word);

/** What may follow a name in its own word. */
const ENDING = new RegExp(
  `^(?:(?:이?랑|하고|[은는이가을를도만의에로와과]|으로|에서|이?라고요?|이?고요?|${POLITE}|인데|이나|부터|까지)?|(?:반값|무료|${REDUCTION}).*)$`,
);
/** The "만원" of "8만원" is no part of a name. */
const LETTERS = /(?<![\da-z가-힣])[a-z가-힣]+/gi;

const wordsOf = (name: string): string[] =>
  name
    .replace(/[([]([^()[\]]*)[)\]]/g, (_, inner: string) => ` ${inner.replace(/\s/g, '')} `)
    .split(/\s+/)
    .filter(Boolean);

/** "손만두 (5개)" is called "손만두", and "라떼 ICE" is "라떼". What else stands behind a name tells another dish. */
export function withoutPortion(name: string): string {
  const words = wordsOf(name);
  return words.slice(0, words.findLastIndex((word) => !isPortion(word)) + 1).join(' ') || name;
}

const namesOf = (name: string): string[] =>
  [...new Set([wordsOf(name).join(''), withoutPortion(name).replace(/\s/g, '')])].filter(({ length }) => length > 1);

const CLOSES = String.raw`(?:(?<=[(\[][^)\]]*)\s*[)\]])?`;

const finderOf = (name: string): RegExp =>
  new RegExp([...name].map((letter) => letter.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join(BETWEEN) + CLOSES, 'gi');

function wholeNamesIn<Dish extends Pick<KioskMenuItem, 'name'>>(text: string, dishes: readonly Dish[]) {
  const found: NamedDish<Dish>[] = [];
  for (const dish of dishes) {
    for (const name of namesOf(dish.name.normalize('NFC'))) {
      for (const { 0: said, index } of text.matchAll(finderOf(name))) {
        const behind = /^[a-z가-힣]*/i.exec(text.slice(index + said.length))?.[0] ?? '';
        // The "대" of "전골 대" doesn't begin "대박".
        if (isPortion(said.split(/[\s()[\]]+/).findLast(Boolean) ?? '') && !/^[은는이가을를도]?$/.test(behind))
          continue;
        const isPart = /[a-z가-힣]$/i.test(text.slice(0, index)) || !ENDING.test(behind);
        const same = found.find((one) => one.index === index && one.length === said.length);
        if (!same) found.push({ index, length: said.length, dishes: [dish], isPart });
        else if (!same.dishes.includes(dish)) same.dishes.push(dish);
      }
    }
  }
  return found;
}

const stemsOf = (word: string): string[] =>
  [word, word.slice(0, -1), word.slice(0, -2)].filter((stem) => stem !== '' && ENDING.test(word.slice(stem.length)));

/** "전 메뉴 20%" speaks of all of them. */
const IS_ALL = /^전\s?(?:메뉴|품목|상품|제품|종류)/;

/** A single letter has to be a word of the name: "펌" for "디지털 펌". */
const fits = (stem: string, { name }: Pick<KioskMenuItem, 'name'>): boolean =>
  stem.length > 1
    ? dishKey(name).includes(stem.toLowerCase())
    : !isPortion(stem) && name.split(/[\s()[\]]+/).includes(stem);

function partsIn<Dish extends Pick<KioskMenuItem, 'name'>>(text: string, dishes: readonly Dish[]) {
  const found: NamedDish<Dish>[] = [];
  for (const { 0: word, index } of text.matchAll(LETTERS)) {
    const stem = stemsOf(word).find((one) => dishes.some((dish) => fits(one, dish)));
    if (!stem || (stem.length === 1 && IS_ALL.test(text.slice(index)))) continue;
    const fitting = dishes.filter((dish) => fits(stem, dish));
    const former = found.at(-1);
    const both = former?.dishes.filter((dish) => fitting.includes(dish)) ?? [];
    // "생크림 케이크" is one part of "딸기 생크림 케이크".
    if (former && both.length > 0 && !text.slice(former.index + former.length, index).trim()) {
      found[found.length - 1] = { ...former, length: index + stem.length - former.index, dishes: both };
    } else found.push({ index, length: stem.length, dishes: fitting, isPart: true });
  }
  return found;
}

/** Where a text names dishes of a menu, in its order: whole names with or without their size, and parts of names. */
export function dishesIn<Dish extends Pick<KioskMenuItem, 'name'>>(
  text: string,
  dishes: readonly Dish[],
): NamedDish<Dish>[] {
  const named: NamedDish<Dish>[] = [];
  for (const one of wholeNamesIn(text, dishes).sort((a, b) => b.length - a.length)) {
    const isInside = named.some(
      (other) => one.index < other.index + other.length && other.index < one.index + one.length,
    );
    if (!isInside) named.push(one);
  }
  return [...named, ...partsIn(without(text, named, ','), dishes)].sort((one, other) => one.index - other.index);
}

import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { AMOUNT, HIGHEST_PRICE, SHORT_AMOUNT, wonOf } from '@/core/values/money';
import { dishesIn } from '@/menu/dishesIn';
import { isSameDish } from '@/menu/findDish';
import { readFields, type SpokenTexts, type TextField } from './spokenFields';

export type SpokenChanges = SpokenTexts & Partial<Pick<KioskMenuItem, 'unitPrice'>>;

/** What an owner asks of their menu in one sentence. */
export type EditCommand =
  | { kind: 'start' }
  | { kind: 'photo'; item: KioskMenuItem }
  /** Every word of the sentence is accounted for. */
  | { kind: 'change'; item: KioskMenuItem; changes: SpokenChanges }
  /** What may be meant otherwise, and the texts that shall be written: its owner looks at both before they count. */
  | { kind: 'look'; item: KioskMenuItem; changes: SpokenChanges; toWrite: TextField[]; field?: TextField | 'price' }
  /** Several dishes may be meant. */
  | { kind: 'which'; items: KioskMenuItem[] }
  | { kind: 'unclear'; reply: string };

const START = [/이벤트\s*등록|다음\s*단계/, /시작|신청|이동|넘어|진행/];
const PHOTO = [/사진|이미지/, /찾|검색|바꿔|교체|다시/];
const matchesAll = (rule: RegExp[], sentence: string) => rule.every((words) => words.test(sentence));

/** Stand for the dish and for a price. */
const DISH = '#';
const PRICE = '₩';

const AMOUNTS = new RegExp(`${AMOUNT}|${SHORT_AMOUNT}`, 'g');
const UP = '올려|인상해';
const DOWN = '내려|인하해|깎아|빼';
const CHANGED_BY = new RegExp(`${PRICE}[을만씩]?\\s*(?:(?:정도|더)\\s*)?(?:(${UP})|${DOWN})`);
/** All that may stand around a price: any other word may be a condition, or speak of something else. */
const PLAIN = new RegExp(
  `^(?:${DISH}?[은는을를이가도만의]?|${PRICE}(?:으?로|을|만|씩|에|이?야|이?요|이에요|예요|입니다)?|(?:가격|값)[은는을를이도만]?|정도|더|좀|이제|` +
    `(?:바꾸|변경하|수정하|하)고|(?:(?:바꿔|고쳐|(?:변경|수정)?해|${UP}|${DOWN})(?:줘요?|주세요)?|변경|수정|줘요?|주세요))$`,
);

interface SpokenPrice {
  /** Null where several are said, or something else than a price. */
  unitPrice: number | null;
  isPlain: boolean;
}

/**
 * The price in what is said of a dish; "500원 올려줘" starts from the present one. Of a sentence that says more, only what
 * stands behind the dish is taken for its price. Null where no amount is said.
 */
function priceIn(said: string, { unitPrice: present }: KioskMenuItem): SpokenPrice | null {
  const text = said.replace(/(?:무료|공짜)(?![가-힣]*\s?배)/g, '0원').replace(/\s+/g, ' ');
  const prices: number[] = [];
  let marked = '';
  let end = 0;
  for (const { index, 0: amount } of text.matchAll(AMOUNTS)) {
    const figure = wonOf(amount) ?? Number.POSITIVE_INFINITY;
    const former = /^\s?(?:에서|말고|짜리|인(?=\s))/.exec(text.slice(index + amount.length))?.[0];
    const isFormer = former !== undefined && figure === present;
    if (!isFormer) prices.push(figure);
    marked += text.slice(end, index) + (isFormer ? ' ' : PRICE);
    end = index + amount.length + (isFormer ? former.length : 0);
  }
  marked += text.slice(end);
  const [won = null, ...others] = prices;
  if (won === null) return null;
  if (others.length > 0 || won > HIGHEST_PRICE) return { unitPrice: null, isPlain: false };
  if (!marked.split(/[\s,.!]+/).every((word) => PLAIN.test(word))) {
    return { unitPrice: won > 0 && new RegExp(`${DISH}.*${PRICE}으?로`).test(marked) ? won : null, isPlain: false };
  }
  const by = CHANGED_BY.exec(marked);
  if (!by) return { unitPrice: won, isPlain: true };
  const reached = present === null ? -1 : present + (by[1] ? won : -won);
  return reached < 0 ? { unitPrice: null, isPlain: false } : { unitPrice: reached, isPlain: true };
}

export const EXAMPLES =
  '예: `김치찌개 가격을 7000원으로 바꿔줘`, `아메리카노 소개글 써줘`, `불고기 상세 설명을 가족 외식용으로 정리해줘`처럼 말씀해 주세요.';
const unclear = (reply: string): EditCommand => ({ kind: 'unclear', reply });

/** The dishes that a sentence names; parts of names only where it holds no whole one. */
function namedIn(text: string, items: readonly KioskMenuItem[]) {
  const named = dishesIn(text, items);
  const whole = named.filter(({ isPart }) => !isPart);
  return (whole.length > 0 ? whole : named).map((one) => {
    const said = text.slice(one.index, one.index + one.length);
    // "갈비탕" where there is a large one as well.
    const exact = one.dishes.filter((dish) => isSameDish(dish, { name: said }));
    return exact.length === 1 ? { ...one, dishes: exact } : one;
  });
}

/** What a sentence, or a part of it, says of one dish. */
function readCommand(sentence: string, items: readonly KioskMenuItem[], chosen?: KioskMenuItem): EditCommand {
  const { given, open, asked, toWrite, rest } = readFields(sentence);
  if (matchesAll(START, rest)) return { kind: 'start' };
  const named = namedIn(rest, chosen ? [chosen] : items);
  const [first] = named;
  const only = chosen ?? (items.length === 1 ? items[0] : undefined);
  if (first && !only && (first.isPart || first.dishes.length > 1)) return { kind: 'which', items: first.dishes };
  const item = only ?? first?.dishes[0];
  if (!item) return unclear('수정할 메뉴를 찾지 못했어요. 메뉴명을 함께 말씀해 주세요.');
  if (matchesAll(PHOTO, rest)) return { kind: 'photo', item };
  const said = named
    .reduceRight((text, { index, length }) => text.slice(0, index) + DISH + text.slice(index + length), rest)
    .replace(new RegExp(`\\S+(?=${DISH})`), '');
  const price = priceIn(said, item);
  const unitPrice = price?.unitPrice ?? null;
  const changes = { ...given, ...open, ...(unitPrice !== null && { unitPrice }) };
  const isPriceOpen = price !== null && !price.isPlain;
  const [field = asked ?? toWrite[0] ?? (isPriceOpen ? 'price' : undefined)] = Object.keys(open) as TextField[];
  if (!field && Object.keys(changes).length > 0) return { kind: 'change', item, changes };
  return field || first ? { kind: 'look', item, changes, toWrite, field } : unclear(EXAMPLES);
}

/**
 * What the sentence asks for, dish by dish. Where one of several isn't clear, nothing is done for any of them. `chosen` is
 * the dish that its owner has named when they were asked.
 */
export function readEditCommands(
  given: string,
  items: readonly KioskMenuItem[],
  chosen?: KioskMenuItem,
): EditCommand[] {
  const sentence = given.trim().replace(/\s+/g, ' ');
  if (!sentence) return [unclear('수정할 내용을 한 문장으로 말씀해 주세요. 예: 김치찌개 가격을 7000원으로 바꿔줘')];
  const named = chosen ? [] : namedIn(readFields(sentence).rest, items);
  const starts = named
    .filter(({ dishes }, place) => place === 0 || dishes[0] !== named[place - 1]?.dishes[0])
    .map(({ index }) => index);
  if (starts.length < 2) return [readCommand(sentence, items, chosen)];
  const parts = starts.map((start, place) => sentence.slice(place === 0 ? 0 : start, starts[place + 1]));
  const commands = parts.map((part) => readCommand(part, items));
  if (commands.every(({ kind }) => kind === 'change')) return commands;
  return [unclear('어느 메뉴를 어떻게 바꿀지 확실하지 않아 그대로 두었어요. 한 메뉴씩 말씀해 주세요.')];
}

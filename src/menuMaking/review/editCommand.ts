import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { amountsIn } from '@/core/values/amountsIn';
import { dishesIn } from '@/menu/dishesIn';
import { dishKey, isSameDish } from '@/menu/findDish';
import { readFields, type SpokenTexts, type TextField } from './spokenFields';
import { DISH, priceIn } from './spokenPrice';

export type SpokenChanges = SpokenTexts & Partial<Pick<KioskMenuItem, 'unitPrice'>>;

/** What an owner asks of their menu in one sentence. */
export type EditCommand =
  | { kind: 'start' }
  | { kind: 'photo'; item: KioskMenuItem }
  /** Every word of the sentence is accounted for. */
  | { kind: 'change'; item: KioskMenuItem; changes: SpokenChanges }
  /** What may be meant otherwise, and the texts that shall be written: its owner looks at both before they count. */
  | { kind: 'look'; item: KioskMenuItem; changes: SpokenChanges; toWrite: TextField[]; field?: TextField | 'price' }
  /** A dish that the menu lacks, as far as the sentence tells of it. */
  | { kind: 'add'; dish: Pick<KioskMenuItem, 'name' | 'unitPrice'> }
  /** Several dishes may be meant. */
  | { kind: 'which'; items: KioskMenuItem[] }
  | { kind: 'unclear'; reply: string };

const START = [/이벤트\s*등록|다음\s*단계/, /시작|신청|이동|넘어|진행/];
const PHOTO = [/사진|이미지/, /찾|검색|바꿔|교체|다시/];
const ADDS = /추가|(?:새|신)\s?메뉴/;
/** What may stand around the name and the price of a new dish. */
const AROUND_NEW =
  /(?:추가|등록|넣어|올려).*$|(?:(?:새로운|새|신)\s?)?메뉴판?(?:에|으?로)?(?=\s)|(?<=\s)(?:짜리|에|으?로)(?=\s)/g;
const matchesAll = (rule: RegExp[], sentence: string) => rule.every((words) => words.test(sentence));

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
    return exact.length === 1 ? { ...one, dishes: exact, isPart: one.isPart && said.length > 1 } : one;
  });
}

/** "크림치즈 타르트 4500원 추가해줘" */
function newDishIn(text: string): Pick<KioskMenuItem, 'name' | 'unitPrice'> | null {
  if (!ADDS.test(text) || PHOTO[0]?.test(text)) return null;
  const amounts = amountsIn(text);
  const name = amounts
    .reduceRight((left, { index, length }) => `${left.slice(0, index)} ${left.slice(index + length)}`, text)
    .replace(AROUND_NEW, ' ')
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/(?<=\S{2})[을를]$/, '');
  const [price, ...others] = amounts.filter(({ role }) => role !== 'rate');
  return name ? { name, unitPrice: (others.length === 0 && price?.figure) || null } : null;
}

/** The dishes whose names share most with a word that names none: "딸기케이크" where the menu has "딸기 생크림 케이크". */
function alikeIn(text: string, items: readonly KioskMenuItem[]): KioskMenuItem[] {
  const pairs = text
    .split(/[^가-힣a-z]+/i)
    .map((word) => [...word].slice(1).map((letter, place) => word[place] + letter));
  const shared = items.map(({ name }) =>
    Math.max(...pairs.map((ones) => ones.filter((pair) => dishKey(name).includes(pair.toLowerCase())).length)),
  );
  const most = Math.max(...shared);
  return most > 0 ? items.filter((_, place) => shared[place] === most) : [];
}

/** What a sentence, or a part of it, says of one dish. */
function readCommand(sentence: string, items: readonly KioskMenuItem[], chosen?: KioskMenuItem): EditCommand {
  const { given, open, asked, toWrite, rest } = readFields(sentence);
  if (matchesAll(START, rest)) return { kind: 'start' };
  const named = namedIn(rest, chosen ? [chosen] : items);
  const [first] = named;
  const added = !chosen && (!first || first.isPart) && newDishIn(rest);
  if (added) return { kind: 'add', dish: added };
  const only = chosen ?? (items.length === 1 ? items[0] : undefined);
  if (first && !only && (first.isPart || first.dishes.length > 1)) return { kind: 'which', items: first.dishes };
  const item = only ?? first?.dishes[0];
  if (!item) {
    const alike = alikeIn(rest, items);
    if (alike.length > 0) return { kind: 'which', items: alike };
    return unclear('수정할 메뉴를 찾지 못했어요. 메뉴명을 함께 말씀해 주세요.');
  }
  if (matchesAll(PHOTO, rest)) return { kind: 'photo', item };
  const said = named
    .reduceRight((text, { index, length }) => text.slice(0, index) + DISH + text.slice(index + length), rest)
    .replace(new RegExp(`\\S+(?=${DISH})`), '');
  const { unitPrice, isPlain, isSaid } = priceIn(said, item);
  const changes = { ...given, ...open, ...(unitPrice !== null && { unitPrice }) };
  const isChanged = Object.keys(changes).length > 0;
  const [field = asked ?? toWrite[0] ?? (isSaid && !isPlain ? 'price' : undefined)] = [
    ...Object.keys(open),
    ...(isPlain ? [] : Object.keys(given)),
  ] as TextField[];
  if (!field && isChanged) return { kind: 'change', item, changes };
  return field || first || chosen ? { kind: 'look', item, changes, toWrite, field } : unclear(EXAMPLES);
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

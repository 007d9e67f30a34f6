import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { AMOUNT, SHORT_AMOUNT } from '@/core/values/money';
import { withoutSize } from '@/menu/boardText/sizes';
import { readFields, type SpokenChanges } from './spokenFields';
import { parseAiWonPrice } from './spokenWon';

/** What an owner asks of their menu in one sentence. */
export type EditCommand =
  | { kind: 'start' }
  | { kind: 'photo'; item: KioskMenuItem }
  /** `isToWrite`: the texts that the sentence asks for, and doesn't give, shall be written for them. */
  | {
      kind: 'change';
      item: KioskMenuItem;
      changes: SpokenChanges;
      /** Those of the changes that the owner may not have meant. */
      doubtful: (keyof SpokenChanges)[];
      isToWrite: boolean;
    }
  | { kind: 'unclear'; reply: string };

const START = [/이벤트\s*등록|다음\s*단계/, /시작|신청|이동|넘어|진행/];
const PHOTO = [/사진|이미지/, /찾|검색|바꿔|교체|다시/];
const matchesAll = (rule: RegExp[], sentence: string) => rule.every((words) => words.test(sentence));

const SOLD_OUT = /품절|매진|다\s*팔|떨어졌|숨[겨기]|빼\s?[주줘]/;
const RAISED = '올려|올리|인상|더해|더\\s*받|비싸게';
const LOWERED = '내려|내리|인하|깎|할인|빼|(?<!비)싸게|저렴';

/** "500원 올려줘", "500원 깎지 말고 올려줘"; in "5만원 하고 곱빼기는 빼줘" the verb is about something else. */
const changesBy = (verbs: string) =>
  new RegExp(
    `(?:${AMOUNT}|${SHORT_AMOUNT})[을를씩만]?\\s*(?:(?:정도|만큼|더)\\s*)?(?:\\S+지\\s*말고\\s*)?(?:${verbs})(?!\\S*지\\s*말)`,
  );
const UP = changesBy(RAISED);
const DOWN = changesBy(LOWERED);
const BEGINS_WITH_PRICE = new RegExp(`^\\s*(?:${AMOUNT}|${SHORT_AMOUNT})`);
const SPEAKS_OF_CHANGE = new RegExp(`${RAISED}|${LOWERED}`);

/** "500원 올려줘" starts from the present price. Null where nobody can say whether it is a price or a difference. */
function priceIn(rest: string, item: KioskMenuItem): number | null {
  const [{ index } = { index: 0 }] = placesOfNames(rest, [item]);
  const before = rest.slice(0, index);
  // "떡볶이를 만원으로 바꾸고 순대는 …": a price before the name may be that of a dish that isn't on the menu.
  const isOther =
    parseAiWonPrice(before) !== null &&
    (!BEGINS_WITH_PRICE.test(before) || parseAiWonPrice(rest.slice(index)) !== null);
  const won = isOther ? null : parseAiWonPrice(rest);
  if (won === null || /[원천만]\s*(?:으?로|까지)/.test(rest)) return won;
  const sign = UP.test(rest) ? 1 : DOWN.test(rest) ? -1 : 0;
  if (sign === 0) return SPEAKS_OF_CHANGE.test(rest) ? null : won;
  const price = item.unitPrice === null ? -1 : item.unitPrice + sign * won;
  return price >= 0 ? price : null;
}

const normalizeAiCommandText = (text: string) => text.toLowerCase().replace(/\s/g, '');

/** The dishes by what they are called. Null where several share a short name, and none has it for its whole one. */
function dishesByName(items: readonly KioskMenuItem[]): Map<string, KioskMenuItem | null> {
  const dishes = new Map<string, KioskMenuItem | null>();
  for (const item of items) {
    const short = normalizeAiCommandText(withoutSize(item.name));
    dishes.set(short, dishes.has(short) ? null : item);
  }
  for (const item of [...items].reverse()) dishes.set(normalizeAiCommandText(item.name), item);
  dishes.delete('');
  return dishes;
}

/** A name by itself, or with what belongs to it: "전부" names no "전", and "만두로" says what something becomes. */
const BEHIND_NAME = String.raw`(?=$|[\s,:은는을를이가도만의]|이?랑|하고|[과와])`;
const escaped = (letter: string) => letter.replace(/[\\^$.*+?()[\]{}|]/, '\\$&');

/** Where the sentence names a dish, however it sets the blanks; the longest name counts. */
function placesOfNames(
  sentence: string,
  items: readonly KioskMenuItem[],
): { index: number; name: string; item: KioskMenuItem | null }[] {
  const dishes = dishesByName(items);
  if (dishes.size === 0) return [];
  const spoken = [...dishes.keys()]
    .sort((one, other) => other.length - one.length)
    .map((name) => [...name].map(escaped).join('\\s*'));
  const named = new RegExp(`(?<![^\\s,])(?:${spoken.join('|')})${BEHIND_NAME}`, 'gi');
  return [...sentence.matchAll(named)].map(({ index, 0: said }) => {
    const name = normalizeAiCommandText(said);
    const item = dishes.get(name) ?? null;
    return { index, name: item ? normalizeAiCommandText(item.name) : name, item };
  });
}

/**
 * The item that the sentence names; the longest name counts, and a short one where no whole name is said. Null where
 * several are called so. A menu of one needs no name.
 */
function findMenuItemFromCommand(sentence: string, items: readonly KioskMenuItem[]): KioskMenuItem | null | undefined {
  const said = normalizeAiCommandText(sentence);
  const lengthOf = ({ name }: KioskMenuItem) => normalizeAiCommandText(name).length;
  const named = items.filter((item) => lengthOf(item) > 0 && said.includes(normalizeAiCommandText(item.name)));
  const [longest] = [...named].sort((one, other) => lengthOf(other) - lengthOf(one));
  if (longest) return longest;
  const [place] = placesOfNames(sentence, items);
  return place ? place.item : items.length === 1 ? items[0] : undefined;
}

/** The sentence in parts, each of which speaks of one dish. A text that is given for one may name others. */
function partsOf(sentence: string, items: readonly KioskMenuItem[]): string[] {
  const { rest, changes } = readFields(sentence);
  const texts = [changes.introLine, changes.detailDescription].filter((text) => text && parseAiWonPrice(text) !== null);
  const asked = new Set(placesOfNames([rest, ...texts].join(' , '), items).map(({ name }) => name));
  if (asked.size < 2) return [sentence];
  const starts = placesOfNames(sentence, items)
    .filter(({ name }, place, all) => name !== all[place - 1]?.name)
    .map(({ index }) => index);
  return starts.map((start, place) => sentence.slice(place === 0 ? 0 : start, starts[place + 1]));
}

/** "순대에서 찹쌀순대로"; "바다에서 온 물회" is a name. */
function withoutFormer(changes: SpokenChanges, item: KioskMenuItem): SpokenChanges {
  const former = `${withoutSize(item.name)}에서 `;
  return changes.name?.startsWith(former) ? { ...changes, name: changes.name.slice(former.length) } : changes;
}

const unclear = (reply: string): EditCommand => ({ kind: 'unclear', reply });

function readCommand(sentence: string, items: readonly KioskMenuItem[]): EditCommand {
  const { changes, doubtful, isToWrite, rest } = readFields(sentence);
  if (matchesAll(START, rest)) return { kind: 'start' };
  // What the item is renamed to may be the name of another one.
  const named = findMenuItemFromCommand(rest, items);
  const item = named === undefined ? findMenuItemFromCommand(sentence, items) : named;
  if (!item) return unclear('수정할 메뉴를 찾지 못했어요. 메뉴명을 함께 말씀해 주세요.');
  if (matchesAll(PHOTO, rest)) return { kind: 'photo', item };
  const unitPrice = priceIn(rest, item);
  const all = { ...withoutFormer(changes, item), ...(unitPrice !== null && { unitPrice }) };
  if (isToWrite || Object.keys(all).length > 0) return { kind: 'change', item, changes: all, doubtful, isToWrite };
  if (SOLD_OUT.test(rest))
    return unclear('품절된 메뉴는 그 메뉴의 ‘내용 수정’에서 숨겨 주세요. 다시 팔 때 되돌릴 수 있어요.');
  return unclear(
    '예: `김치찌개 가격을 7000원으로 바꿔줘`, `아메리카노 소개글 써줘`, `불고기 상세 설명을 가족 외식용으로 정리해줘`처럼 말씀해 주세요.',
  );
}

/** What the sentence asks for, dish by dish. Where one of several isn't clear, nothing is done for any of them. */
export function readEditCommands(given: string, items: readonly KioskMenuItem[]): EditCommand[] {
  const sentence = given.trim();
  if (!sentence) return [unclear('수정할 내용을 한 문장으로 말씀해 주세요. 예: 김치찌개 가격을 7000원으로 바꿔줘')];
  const commands = partsOf(sentence, items).map((part) => readCommand(part, items));
  if (commands.length === 1 || commands.every(({ kind }) => kind === 'change')) return commands;
  return [unclear('어느 메뉴를 어떻게 바꿀지 확실하지 않아 그대로 두었어요. 한 메뉴씩 말씀해 주세요.')];
}

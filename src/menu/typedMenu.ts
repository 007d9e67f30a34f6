import { MAX_MENU_ITEMS, type MiniHomeMenuItem, readMenuItem } from './miniHome';
import { normalizeOcrMenuPrice } from './normalizeOcrMenuPrice';

/** Three digits or more, thousands as cafés write them (4.5), or words: an amount, and no "2인분" or "500ml". */
const AMOUNT = String.raw`[₩￦]?\s*(?:\d{1,3}(?:,\d{3})+|\d+\s*만(?:\s*\d+\s*천)?|\d+\s*천|\d{1,2}\.\d{1,2}|\d{3,7})\s*원?`;
const PRICED = new RegExp(String.raw`(.*?[^\d\s,./|].*?)(${AMOUNT})(?=[\s,/|]|$)`, 'g');
const PRICE_ALONE = new RegExp(`^${AMOUNT}$`);

const nameOf = (text: string) =>
  text
    .replace(/^(?:[\s\-*•·,/|]+|\d+[.)]\s)+/, '')
    .replace(/[\s:=\-–.,·…|/]+$/, '')
    .trim();

/** A menu as its owner types it: "아메리카노 4500", one or more to a line, or the price on the next. */
export function readTypedMenu(text: string): MiniHomeMenuItem[] {
  const found: { name: string; price: number }[] = [];
  for (const line of text.split('\n').map((written) => written.trim())) {
    const last = found.at(-1);
    if (PRICE_ALONE.test(line)) {
      if (last?.price === 0) last.price = normalizeOcrMenuPrice(line);
      continue;
    }
    const priced = [...line.matchAll(PRICED)];
    for (const [, name = '', price] of priced) found.push({ name: nameOf(name), price: normalizeOcrMenuPrice(price) });
    if (priced.length === 0) found.push({ name: nameOf(line), price: 0 });
  }
  return joinMenus([found.filter(({ name }) => /\p{L}/u.test(name)).map((row) => readMenuItem(row))]);
}

/** Marks an item that the server has given no id yet. */
const NEW = 'new-';
export const isNewMenu = ({ id }: Pick<MiniHomeMenuItem, 'id'>): boolean => id.startsWith(NEW);
export const newMenuId = (): string => `${NEW}${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;

/** One menu out of several readings. What stands on two photos counts once. */
export function joinMenus(readings: readonly MiniHomeMenuItem[][]): MiniHomeMenuItem[] {
  const joined = new Map(readings.flat().map((item) => [`${item.name} ${item.unitPrice}`, item]));
  return [...joined.values()].slice(0, MAX_MENU_ITEMS).map((item) => ({ ...item, id: newMenuId() }));
}

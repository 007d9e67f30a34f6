import { readMenuLines } from './menuLines';
import { type MiniHomeMenuItem, readMenuItem } from './miniHome';

/** A menu as its owner types it. */
export const readTypedMenu = (text: string): MiniHomeMenuItem[] =>
  joinMenus([readMenuLines(text.split('\n')).map(({ name, price }) => readMenuItem({ name, price }))]);

/** Marks an item that the server has given no id yet. */
const NEW = 'new-';
export const isNewMenu = ({ id }: Pick<MiniHomeMenuItem, 'id'>): boolean => id.startsWith(NEW);
export const newMenuId = (): string => `${NEW}${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;

/** One menu out of several readings. What stands on two photos counts once. */
export function joinMenus(readings: readonly MiniHomeMenuItem[][]): MiniHomeMenuItem[] {
  const joined = new Map(readings.flat().map((item) => [`${item.rawOcrName ?? item.name} ${item.unitPrice}`, item]));
  return [...joined.values()].map((item) => ({ ...item, id: newMenuId() }));
}

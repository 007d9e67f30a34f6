/*
 * Keeps the tab's texts in a map, so they last as long as the loaded module.
 */
import type { TabMemory } from './tabMemory';

const texts = new Map<string, string>();

export const tabMemory: TabMemory = {
  read: (key) => texts.get(key) ?? null,
  keep: (key, text) => void texts.set(key, text),
  forget: (key) => void texts.delete(key),
  keys: () => [...texts.keys()],
};

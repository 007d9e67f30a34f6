/*
 * Keeps texts in a map that importers can also reach directly, with writes that fail on demand.
 */
import type { KeyValueStore } from './keyValue';

export const entries = new Map<string, string>();

let failures = 0;
/** Makes the next writes fail, as a full phone does. */
export const failNextWrites = (count = 1) => {
  failures = count;
};

async function set(key: string, text: string): Promise<void> {
  // A failed write uses up one failure and leaves the old text: after failNextWrites(2) the third
  // write succeeds.
  if (failures > 0) {
    failures -= 1;
    throw new Error('no space left');
  }
  entries.set(key, text);
}

export const keyValue: KeyValueStore = {
  get: async (key) => entries.get(key) ?? null,
  set,
  setForGood: set,
  remove: async (keys) => {
    for (const key of keys) entries.delete(key);
  },
  keys: async () => [...entries.keys()],
};

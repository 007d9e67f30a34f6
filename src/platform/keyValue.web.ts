import type { KeyValueStore } from './keyValue';

/** What the browser refuses to keep, because its storage is full or closed, lives as long as the page. */
const unkept = new Map<string, string>();

/** A browser that blocks the storage throws as soon as it is looked at. */
function disk(): Storage | null {
  try {
    return window.localStorage;
  } catch {
    return null;
  }
}

function keep(key: string, text: string): boolean {
  try {
    disk()?.setItem(key, text);
    return disk() !== null;
  } catch {
    return false;
  }
}

export const keyValue: KeyValueStore = {
  get: async (key) => unkept.get(key) ?? disk()?.getItem(key) ?? null,
  async set(key, text) {
    if (keep(key, text)) {
      unkept.delete(key);
      return;
    }
    unkept.set(key, text);
    // The value from before must not come back with the next start.
    disk()?.removeItem(key);
  },
  async setForGood(key, text) {
    if (!keep(key, text)) throw new Error('STORAGE_REFUSED');
    unkept.delete(key);
  },
  async remove(keys) {
    for (const key of keys) {
      unkept.delete(key);
      disk()?.removeItem(key);
    }
  },
  keys: async () => [...new Set([...unkept.keys(), ...Object.keys(disk() ?? {})])],
};

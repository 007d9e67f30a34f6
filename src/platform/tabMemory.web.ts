import type { TabMemory } from './tabMemory';

/** A browser that blocks its storage throws as soon as it is looked at. */
function attempt<T>(use: (storage: Storage) => T): T | null {
  try {
    return use(window.sessionStorage);
  } catch {
    return null;
  }
}

export const tabMemory: TabMemory = {
  read: (key) => attempt((storage) => storage.getItem(key)),
  keep: (key, text) => void attempt((storage) => storage.setItem(key, text)),
  forget: (key) => void attempt((storage) => storage.removeItem(key)),
  keys: () => attempt(Object.keys) ?? [],
};

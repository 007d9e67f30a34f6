/*
 * Keeps drafts in an exported map; `get` returns the very object that was put, not a copy.
 */
import type { DraftDatabase } from './draftDatabase';

export const drafts = new Map<string, unknown>();

export const draftDatabase: DraftDatabase | null = {
  get: async (key) => drafts.get(key),
  put: async (key, value) => {
    drafts.set(key, value);
  },
  remove: async (key) => {
    drafts.delete(key);
  },
  keys: async () => [...drafts.keys()],
};

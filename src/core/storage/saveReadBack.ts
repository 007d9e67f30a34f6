import type { EntryKey } from './entryKey';
import { loadText, saveText } from './keyValueStore';

/** Where drafts are kept. */
export interface DraftStore {
  setItem(key: EntryKey, text: string): Promise<unknown>;
  getItem(key: EntryKey): Promise<string | null>;
}

export const DEVICE: DraftStore = { setItem: saveText, getItem: loadText };

/** Writes a draft and makes sure that it can be read again; fails with this message when it can't. */
export async function saveReadBack(store: DraftStore, key: EntryKey, draft: object, failure: string): Promise<void> {
  const text = JSON.stringify(draft);
  await store.setItem(key, text);
  if ((await store.getItem(key)) !== text) throw new Error(failure);
}

import { inOrder, untilInOrder } from '@/core/inOrder';
import { keyValue } from '@/platform/keyValue';
import type { EntryKey } from './entryKey';

/** Saves are started without waiting: in order, an older value never lands on a newer one. */
export const saveText = (key: EntryKey, text: string) => inOrder(key, () => keyValue.set(key, text));

export const loadText = (key: EntryKey) => inOrder(key, () => keyValue.get(key));

export async function removeKeys(keys: readonly EntryKey[]): Promise<void> {
  await Promise.all(keys.map((key) => inOrder(key, () => keyValue.remove([key]))));
}

/** Removes one entry; a failure is only logged. */
export async function removeItem(key: EntryKey): Promise<void> {
  try {
    await removeKeys([key]);
  } catch (error) {
    console.log('Remove Item Error', error);
  }
}

/** The keys of all entries, those included whose first save is still under way. */
export async function storedKeys(): Promise<EntryKey[]> {
  await untilInOrder();
  return (await keyValue.keys()) as EntryKey[];
}

/** Reads a JSON entry; null when there is none. A damaged entry throws. */
export async function loadJson(key: EntryKey): Promise<unknown> {
  const text = await loadText(key);
  return text === null ? null : JSON.parse(text);
}

export const saveJson = (key: EntryKey, value: unknown) => saveText(key, JSON.stringify(value ?? null));

export function parseOrForget(text: string | null): unknown {
  try {
    return text === null ? null : JSON.parse(text);
  } catch {
    return null;
  }
}

/**
 * Replaces a JSON entry by what `change` makes of it, in one step, so that two changes at once both count.
 * A damaged entry counts as none: otherwise it could never be mended.
 */
export function changeJson<T>(key: EntryKey, change: (stored: unknown) => T, write = keyValue.set): Promise<T> {
  return inOrder(key, async () => {
    const changed = change(parseOrForget(await keyValue.get(key)));
    await write(key, JSON.stringify(changed));
    return changed;
  });
}

/** The same for what the member is told is saved: it fails wherever the next start wouldn't find it. */
export const changeJsonForGood = <T>(key: EntryKey, change: (stored: unknown) => T): Promise<T> =>
  changeJson(key, change, keyValue.setForGood);

/*
 * Wraps the entry store for records that the app can do without. A failed read becomes null and a
 * failed write becomes false, each with a warning that names the platform and the key. The JSON
 * functions go through the text functions.
 */
import { messageOf } from '@/core/values/messageOf';
import { runtime } from '@/platform/runtime';
import type { EntryKey } from './entryKey';
import { loadText, saveText } from './keyValueStore';

export const isWebPlatform = () => !runtime.native;

function warn(work: 'get' | 'set', key: string, error: unknown): void {
  const place = isWebPlatform() ? 'web' : 'native';
  console.warn(`[PLATFORM_STORAGE][${place}_${work}]`, { key, message: messageOf(error) });
}

/** For entries that may be lost: nothing here ever fails, it only says that it did. */
export async function platformStorageGetItem(key: EntryKey): Promise<string | null> {
  try {
    return await loadText(key);
  } catch (error) {
    warn('get', key, error);
    return null;
  }
}

export async function platformStorageSetItem(key: EntryKey, text: string): Promise<boolean> {
  try {
    await saveText(key, text);
    return true;
  } catch (error) {
    warn('set', key, error);
    return false;
  }
}

export async function platformStorageGetJson<T>(key: EntryKey, fallback: T | null = null): Promise<T | null> {
  try {
    // An absent entry becomes '', which is no JSON, so it ends at the fallback just like damaged
    // text. A stored "null" parses and is returned as null, without the fallback.
    return JSON.parse((await platformStorageGetItem(key)) ?? '') as T;
  } catch {
    return fallback;
  }
}

/**
 * JSON.stringify(undefined) gives no text, so undefined is stored as "null".
 */
export const platformStorageSetJson = (key: EntryKey, value: unknown) =>
  platformStorageSetItem(key, JSON.stringify(value ?? null));

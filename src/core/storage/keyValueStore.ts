import { keyValue } from '@/platform/keyValue';

const queues = new Map<string, Promise<unknown>>();

/**
 * Work on one stored key runs in the order it was asked for. Saves are started
 * without waiting, and an older value must never land on a newer one.
 */
export function inOrder<T>(key: string, work: () => Promise<T>): Promise<T> {
  const next = (queues.get(key) ?? Promise.resolve()).then(work, work);
  queues.set(key, next);
  const forget = () => {
    if (queues.get(key) === next) queues.delete(key);
  };
  next.then(forget, forget);
  return next;
}

export const loadText = (key: string) => inOrder(key, () => keyValue.get(key));

export const saveText = (key: string, text: string) => inOrder(key, () => keyValue.set(key, text));

export async function removeKeys(keys: string[]): Promise<void> {
  await Promise.all(keys.map((key) => inOrder(key, () => keyValue.remove([key]))));
}

/** Reads a JSON entry; null when there is none. A damaged entry throws. */
export async function loadJson<T>(key: string): Promise<T | null> {
  const text = await loadText(key);
  return text === null ? null : (JSON.parse(text) as T);
}

export const saveJson = (key: string, value: unknown) => saveText(key, JSON.stringify(value ?? null));

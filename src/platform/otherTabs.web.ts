import type { EntryListener } from './otherTabs';

export function watchOtherTabs(listener: EntryListener): () => void {
  const hear = ({ key, newValue }: StorageEvent) => {
    if (key !== null) listener(key, newValue);
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

/** The browser may have put another tab to sleep with the lock in its hands. */
const PATIENCE_MS = 20_000;

export async function lockAcrossTabs<T>(name: string, work: () => Promise<T>): Promise<T> {
  let outcome: Promise<T> | undefined;
  const begin = () => {
    outcome ??= work();
    return outcome;
  };
  const signal = AbortSignal.timeout(PATIENCE_MS);
  await navigator.locks.request(`quillora-${name}`, { signal }, begin).catch(() => {});
  return begin();
}

import type { EntryListener } from './otherTabs';

export function watchOtherTabs(listener: EntryListener): () => void {
  const hear = ({ key, newValue }: StorageEvent) => {
    if (key !== null) listener(key, newValue);
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

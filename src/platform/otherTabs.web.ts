import { IndexedStore } from './indexedStore.web';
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
  // A page that came without encryption has no locks.
  await navigator.locks?.request(`quillora-${name}`, { signal }, begin).catch(() => {});
  return begin();
}

const notes = new IndexedStore('quillora-notes', 'notes');

export async function leaveNote(name: string, text: string): Promise<void> {
  // An older word must not stand for the one that finds no room.
  await notes.remove(name);
  await notes.put(name, text);
}

export const dropNote = (name: string) => notes.remove(name);

export const readNote = async (name: string): Promise<string | null> => (await notes.get<string>(name)) ?? null;

const channel = new BroadcastChannel('quillora');

export const callOtherTabs = (news: string) => channel.postMessage(news);

export function hearOtherTabs(news: string, listener: () => void): () => void {
  const hear = ({ data }: MessageEvent) => {
    if (data === news) listener();
  };
  // A page that the browser had put aside, and now shows again, has missed what was said.
  const catchUp = ({ persisted }: PageTransitionEvent) => {
    if (persisted) listener();
  };
  channel.addEventListener('message', hear);
  window.addEventListener('pageshow', catchUp);
  return () => {
    channel.removeEventListener('message', hear);
    window.removeEventListener('pageshow', catchUp);
  };
}

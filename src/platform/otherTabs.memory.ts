import type { EntryListener } from './otherTabs';

const listeners = new Set<EntryListener>();

export const changeInOtherTab: EntryListener = (key, text) => {
  for (const listener of listeners) listener(key, text);
};

export function watchOtherTabs(listener: EntryListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const lockAcrossTabs = <T>(_name: string, work: () => Promise<T>): Promise<T> => work();

const notes = new Map<string, string>();

export const leaveNote = async (name: string, text: string) => void notes.set(name, text);

export const dropNote = async (name: string) => void notes.delete(name);

export const readNote = async (name: string) => notes.get(name) ?? null;

export const callOtherTabs = (_news: string) => {};

export const hearOtherTabs = (_news: string, _listener: () => void) => () => {};

/*
 * Ties atoms to React: every store change makes `useAtomValue` read again, but only a value of new
 * identity redraws, so changes made in place go unseen.
 */
import { useCallback, useSyncExternalStore } from 'react';
import { type Atom, readAtom, subscribe, type Updater, writeAtom } from './store';

export function useAtomValue<T>(target: Atom<T>): T {
  const read = () => readAtom(target);
  return useSyncExternalStore(subscribe, read, read);
}

export function useAtomSetter<T>(target: Atom<T>): (next: Updater<T>) => void {
  // Stays the same function as long as the atom does, so effects may depend on it.
  return useCallback((next: Updater<T>) => writeAtom(target, next), [target]);
}

export function useAtomState<T>(target: Atom<T>): [T, (next: Updater<T>) => void] {
  return [useAtomValue(target), useAtomSetter(target)];
}

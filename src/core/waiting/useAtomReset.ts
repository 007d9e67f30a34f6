import { useCallback } from 'react';
import { type Atom, resetAtom } from '../atoms/store';

export function useAtomReset<T>(target: Atom<T>): () => void {
  return useCallback(() => resetAtom(target), [target]);
}

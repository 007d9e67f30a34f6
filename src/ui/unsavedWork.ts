import { useEffect } from 'react';

const held = new Set<object>();

/** For whoever holds something of the member's that stands in no text field: the app isn't opened anew unasked then. */
export function useUnsavedWork(isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld) return;
    const work = {};
    held.add(work);
    return () => void held.delete(work);
  }, [isHeld]);
}

export const holdsUnsavedWork = (): boolean => held.size > 0;

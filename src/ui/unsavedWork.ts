import { useEffect } from 'react';

const held = new Set<object>();

/**
 * For a screen that holds work of the member's outside of text fields, such as a picture. While it does, a newer client
 * isn't opened without asking.
 */
export function useUnsavedWork(isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld) return;
    const work = {};
    held.add(work);
    return () => void held.delete(work);
  }, [isHeld]);
}

export const holdsUnsavedWork = (): boolean => held.size > 0;

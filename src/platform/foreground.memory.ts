/**
 * Keeps the foreground state in memory: moveApp sets it before telling the listeners, so one that
 * asks isInFront gets the new value.
 */
const listeners = new Set<(inFront: boolean) => void>();
let stands = true;

export const moveApp = (inFront: boolean) => {
  stands = inFront;
  for (const listener of listeners) listener(inFront);
};

export const isInFront = (): boolean => stands;

export function watchForeground(listener: (inFront: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

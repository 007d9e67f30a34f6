const listeners = new Set<(inFront: boolean) => void>();

export const moveApp = (inFront: boolean) => {
  for (const listener of listeners) listener(inFront);
};

export function watchForeground(listener: (inFront: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

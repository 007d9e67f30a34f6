const listeners = new Set<() => void>();
let isReachable = true;

export const moveOutOfReach = (isOut: boolean) => {
  const isBack = !isReachable && !isOut;
  isReachable = !isOut;
  if (isBack) for (const listener of listeners) listener();
};

export const canReachInternet = async (): Promise<boolean> => isReachable;
export const isAnswering = canReachInternet;

export function watchReconnection(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/**
 * False only where the device knows that it is offline. Where it can't tell, the answer is true and the call is tried.
 */
export const canReachInternet = (): Promise<boolean> =>
  getNetworkStateAsync().then(
    ({ isInternetReachable }) => isInternetReachable !== false,
    () => true,
  );

/** Says whenever the device has found its way out again. Phones also tell of each change of the signal. */
export function watchReconnection(listener: () => void): () => void {
  let couldReach: boolean | undefined;
  void canReachInternet().then((can) => {
    couldReach ??= can;
  });
  const subscription = addNetworkStateListener(({ isInternetReachable }) => {
    const isBack = couldReach === false && isInternetReachable !== false;
    couldReach = isInternetReachable !== false;
    if (isBack) listener();
  });
  return () => subscription.remove();
}

const PATIENCE_MS = 10_000;

/** Whether a server answers at all. A browser may not let the app read what it says, and needn't. */
export async function isAnswering(url: string): Promise<boolean> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), PATIENCE_MS);
  try {
    const { status } = await fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal: stop.signal });
    return status < 500;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

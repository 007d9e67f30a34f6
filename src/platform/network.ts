import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/**
 * False only where the device knows that it is offline. Where it can't tell, the answer is true and the call is tried.
 */
export const canReachInternet = (): Promise<boolean> =>
  getNetworkStateAsync().then(
    ({ isInternetReachable }) => isInternetReachable !== false,
    () => true,
  );

/** Devices tell of a connection a little before it carries the first request, and nobody asks twice. */
const SETTLING_MS = 1000;

/** Says whenever the device has found its way out again. Phones also tell of each change of the signal. */
export function watchReconnection(listener: () => void): () => void {
  let couldReach: boolean | undefined;
  let settling: ReturnType<typeof setTimeout> | undefined;
  void canReachInternet().then((can) => {
    couldReach ??= can;
  });
  const subscription = addNetworkStateListener(({ isInternetReachable }) => {
    const isBack = couldReach === false && isInternetReachable !== false;
    couldReach = isInternetReachable !== false;
    if (!isBack) return;
    clearTimeout(settling);
    settling = setTimeout(listener, SETTLING_MS);
  });
  return () => {
    clearTimeout(settling);
    subscription.remove();
  };
}

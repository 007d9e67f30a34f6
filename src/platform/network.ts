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

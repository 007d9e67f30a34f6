import { getNetworkStateAsync } from 'expo-network';

/** False only where the device knows that it has no way out; whoever doesn't know tries. */
export const canReachInternet = (): Promise<boolean> =>
  getNetworkStateAsync().then(
    ({ isInternetReachable }) => isInternetReachable !== false,
    () => true,
  );

import type { LaunchScreen } from './launchScreen';

/** It stands in the page itself, so that something is seen before the first script has come. */
export const launchScreen: LaunchScreen = {
  hold: async () => {},
  hide: async () => document.getElementById('launch')?.remove(),
};

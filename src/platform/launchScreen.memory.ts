/*
 * Only notes in a shared flag that the launch picture was hidden.
 */
import type { LaunchScreen } from './launchScreen';

export const screen = { shown: true };

export const launchScreen: LaunchScreen = {
  hold: async () => {},
  hide: async () => {
    screen.shown = false;
  },
};

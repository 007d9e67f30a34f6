import * as SplashScreen from 'expo-splash-screen';

/** The picture that the phone itself shows until the app has drawn something. Hiding it twice is harmless. */
export interface LaunchScreen {
  /** Keeps it from going away by itself. */
  hold(): Promise<void>;
  hide(): Promise<void>;
}

export const launchScreen: LaunchScreen = {
  hold: async () => {
    await SplashScreen.preventAutoHideAsync();
  },
  hide: () => SplashScreen.hideAsync(),
};

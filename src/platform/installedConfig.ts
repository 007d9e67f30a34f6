import Constants from 'expo-constants';

export interface Manifest {
  extra?: Record<string, unknown>;
  plugins?: unknown[];
}

/** The configuration that was packed into the installed app. */
export const installedConfig: Manifest = {
  extra: Constants.expoConfig?.extra ?? (Constants.manifest2 as { extra?: Record<string, unknown> } | null)?.extra,
  plugins: Constants.expoConfig?.plugins,
};

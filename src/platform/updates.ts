import * as Updates from 'expo-updates';

/** Replaces the app's own code without the store. */
export interface UpdateService {
  /** How this start came about; only logged. */
  readonly status: {
    enabled: boolean;
    channel: string | null;
    runtimeVersion: string | null;
    embedded: boolean;
    updateId: string | null;
  };
  isAvailable(): Promise<boolean>;
  download(): Promise<void>;
  /** Starts the app anew on what was downloaded. */
  restart(): Promise<void>;
}

export const updates: UpdateService = {
  status: {
    enabled: Updates.isEnabled,
    channel: Updates.channel,
    runtimeVersion: Updates.runtimeVersion,
    embedded: Updates.isEmbeddedLaunch,
    updateId: Updates.updateId,
  },
  isAvailable: async () => (await Updates.checkForUpdateAsync()).isAvailable,
  download: async () => {
    await Updates.fetchUpdateAsync();
  },
  restart: () => Updates.reloadAsync(),
};

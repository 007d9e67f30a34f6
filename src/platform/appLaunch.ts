import Constants from 'expo-constants';

/** What tells one run of the installed app from another. */
export const appLaunch: { id?: string; version?: string; deviceName?: string } = {
  id: Constants.sessionId,
  version: Constants.expoConfig?.version,
  deviceName: Constants.deviceName,
};

import Constants from 'expo-constants';
import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = {
  version: Constants.expoConfig?.version ?? null,
  versionCode: null,
  applicationId: null,
  developmentHost: null,
};

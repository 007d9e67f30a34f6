import * as Application from 'expo-application';
import Constants from 'expo-constants';

export interface AppInfo {
  /** The installed version as the store knows it, such as "1.4.2"; null in a browser. */
  version: string | null;
  /** Android's own count of versions. */
  versionCode: string | null;
  applicationId: string | null;
  /** The machine that serves the code while developing. */
  developmentHost: string | null;
}

export const appInfo: AppInfo = {
  version: Application.nativeApplicationVersion,
  versionCode: Application.nativeBuildVersion,
  applicationId: Application.applicationId,
  developmentHost: Constants.expoConfig?.hostUri ?? null,
};
